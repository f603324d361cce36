/*
 * Draws a box from its state: greyed and ticked once claimed, glowing and shaking with a red dot
 * while due, plain otherwise. BoxTrack calls Show for each box and passes the click action along.
 */
namespace Gloamfield.Client.Ui;

/// <summary>One box of a <see cref="BoxTrack"/>.</summary>
public sealed class BoxTrackStop : UiPart
{
    public UILogicButton button = null!;
    public Image qualityFrame = null!;
    public Image face = null!;
    public BtnAnimation shake = null!;
    public Label caption = null!;
    public SceneObject glow = null!;
    public SceneObject tick = null!;
    public SceneObject redDot = null!;

    private Action? _clicked;

    /// <param name="clicked">None lets clicks through to what lies around it.</param>
    internal void Show(TrackBox box, string chest, Action? clicked)
    {
        var isClaimed = box.State == RewardState.Claimed;
        // A claimed "chests/wood" becomes "chests/wood-open"; a picture of the box's own stays the
        // same in each state.
        face.Picture = Stage.Pictures.Find(box.Picture ?? (isClaimed ? chest + "-open" : chest));
        face.Grey = qualityFrame.Grey = isClaimed ? 0.55f : 0;
        qualityFrame.Object.Active = box.Quality != null;
        qualityFrame.Picture = box.Quality is { } quality ? QualityFrame.Of(quality) : null;
        caption.Text = box.Caption ?? box.Goal.ToString();
        tick.Active = isClaimed;
        glow.Active = redDot.Active = shake.Enabled = box.State == RewardState.Due;
        // Stores the action and switches the button off when there is none.
        button.Enabled = (_clicked = clicked) != null;
    }

    /// <summary>
    /// Subscribed once and reading the field at the click, so repeated calls of Show don't pile up
    /// handlers.
    /// </summary>
    protected override void OnWoken() => button.Clicked += () => _clicked?.Invoke();
}
