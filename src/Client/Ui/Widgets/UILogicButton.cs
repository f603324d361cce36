using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>The game's button. It goes down onto its lip, is heard, and takes a hasty second click for the first one.</summary>
public sealed partial class UILogicButton : Button
{
    /// <summary>The key of what buttons sound like.</summary>
    public const string DefaultSound = "uiSoundEft1";

    private const float ClickMaxTimeStamp = 0.5f; // real seconds within which a second click doesn't count
    private const float DownTime = 0.06f;
    private const float UpTime = 0.14f;
    private const float DownScale = 0.96f;
    private const float HoverLight = 0.12f; // says to a mouse that this can be pressed

    private static readonly Vector2 DownWay = new(0, -5);

    /// <summary>What moves when it is pressed.</summary>
    public UiRect? Body;

    public Label? textLabel;
    public Image? iconImg;
    public Image? face;

    private double _onClickTimeStamp = double.NegativeInfinity;
    private bool _isShownDown;
    private Picture? _enabledFace;

    /// <summary>The key of what is heard; nothing for an empty one.</summary>
    public string soundEventId { get; set; } = DefaultSound;

    /// <summary>How it looks when it can't be used; without one it turns grey.</summary>
    public Picture? DisabledFace { get; set; }

    /// <summary>How it looks while it is held down, if that is another picture.</summary>
    public Picture? PressedFace { get; set; }

    /// <summary>Asked at each click; a no drops it. A gate sets it.</summary>
    public Func<bool>? Guard { get; set; }

    /// <summary>A picture before its text, or none.</summary>
    public Picture? Icon
    {
        get => iconImg?.Picture;
        set
        {
            if (iconImg == null)
                return;
            iconImg.Picture = value;
            iconImg.Object.Active = value != null;
        }
    }

    /// <param name="replace">The text is a key.</param>
    public void SetText(string text, bool replace)
    {
        if (textLabel == null)
            Util.Utils.Debugger.LogWarning("没有关联Text! (the button has no label)");
        else if (replace)
            textLabel.SetText(text);
        else
            textLabel.Text = text;
    }

    /// <summary>Shows whether it is worth pressing. It can be pressed either way, so that it can say why not.</summary>
    public void SetButtonState(bool enable, string text = "", bool replace = true)
    {
        if (face != null)
        {
            _enabledFace ??= face.Picture;
            face.Picture = enable ? _enabledFace : DisabledFace ?? _enabledFace;
            face.Grey = enable || DisabledFace != null ? 0 : 1;
        }

        if (text.Length > 0)
            SetText(text, replace);
    }

    /// <summary>Whether the last click is long enough ago for another. If so, this one is now the last.</summary>
    public bool OnClickTimestamp()
    {
        if (Stage.Clock.RealTime - _onClickTimeStamp < ClickMaxTimeStamp)
            return false;
        _onClickTimeStamp = Stage.Clock.RealTime;
        return true;
    }

    protected override void OnWoken()
    {
        if (iconImg != null)
            iconImg.Object.Active = iconImg.Picture != null;
    }

    protected override bool AllowsClick()
    {
        if (IsDeaf)
            return false;
        var isAllowed = base.AllowsClick() && !EndsLongPress && OnClickTimestamp();
        if (soundEventId.Length > 0)
            ClientEntry.LogicSound.Play(soundEventId);
        return isAllowed && Guard?.Invoke() != false;
    }

    protected override void OnUpdated(float seconds)
    {
        if (face != null)
            face.Flash = State == ButtonState.Hovered ? HoverLight : 0;
        var isDown = State == ButtonState.Down;
        if (Body == null || isDown == _isShownDown)
            return;
        _isShownDown = isDown;
        if (PressedFace != null && face != null)
        {
            _enabledFace ??= face.Picture;
            face.Picture = isDown ? PressedFace : _enabledFace;
        }

        var (time, ease) = isDown ? (DownTime, Ease.OutQuad) : (UpTime, Ease.OutBack);
        Stage.Tweens.Kill(this);
        var rest = Body.LocalPosition - Body.Offset; // not the origin when the button hangs by a corner
        Stage.Tweens.MoveLocal(Body, isDown ? rest + DownWay : rest, time).Ease(ease).InRealTime().OwnedBy(this);
        Stage.Tweens.Scale(Body, isDown ? DownScale : 1, time).Ease(ease).InRealTime().OwnedBy(this);
    }
}
