using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A talent on the tree: pale while it is out of reach, glowing when it is the next, and ticked once it is learned.</summary>
public sealed class TalentNode : UiPart
{
    private static readonly Color Faint = Color.Parse("#d9ccff");

    public UILogicButton button = null!;
    public Image frame = null!;
    public Image icon = null!;
    public Label caption = null!;
    public SceneObject halo = null!;
    public SceneObject tick = null!;
    public SceneObject redDot = null!;
    public SceneObject sparks = null!;

    /// <summary>The pictures of its frame: out of reach, offered, learned.</summary>
    public Picture Locked { get; set; } = null!;

    public Picture Offered { get; set; } = null!;

    public Picture Learned { get; set; } = null!;

    public Talent Talent { get; private set; }

    public void Show(Talent talent)
    {
        (Talent, sparks.Active) = (talent, false);
        var isLit = talent.IsLearned || talent.IsOffered;
        frame.Picture = talent.IsLearned ? Learned : talent.IsOffered ? Offered : Locked;
        icon.Picture = Stage.Pictures.Find(talent.Look.Icon);
        icon.Grey = isLit ? 0 : 0.8f;
        icon.Tint = caption.Color = isLit ? Color.White : Faint;
        button.IsDefault = talent is { IsOffered: true, IsKey: false };
        if (talent.IsKey)
            caption.SetText(talent.Look.Name);
        else
            caption.SetNumber(talent.Amount, '+');
        (tick.Active, halo.Active, redDot.Active) = (talent.IsLearned, talent.IsOffered, talent.IsDue);
    }

    /// <summary>It was learned just now.</summary>
    public void Cheer()
    {
        sparks.Active = true;
        Stage.Tweens.Kill(this, complete: true);
        Stage.Tweens.PunchScale(Transform, new Vector2(0.35f), 0.45f).InRealTime().OwnedBy(this);
    }
}
