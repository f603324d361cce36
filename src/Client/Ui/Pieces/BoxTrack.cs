using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>A box on a <see cref="BoxTrack"/>.</summary>
/// <param name="Goal">The progress at which the bar reaches it.</param>
/// <param name="Caption">Stands below it; the goal unless given.</param>
/// <param name="Picture">Shown in place of a chest.</param>
/// <param name="Quality">Puts the picture into a frame of that colour.</param>
public readonly record struct TrackBox(long Goal, RewardState State, string? Caption = null, string? Picture = null, int? Quality = null);

/// <summary>A bar with ever finer boxes at even steps: closed, lit when one can be opened, ticked when it was.</summary>
public sealed class BoxTrack : UiPart
{
    private const float RoomFor = 6.4f; // boxes; more than that are smaller

    public Bar bar = null!;
    public Template box = null!;

    /// <summary>What is counted, at the start of the bar.</summary>
    public Image start = null!;

    /// <summary>Below the start: for the progress in numbers.</summary>
    public Label points = null!;

    private readonly Copies<BoxTrackStop> _stops = new();

    /// <summary>With the box's number, whatever its state.</summary>
    public event Action<int>? BoxClicked;

    /// <summary>Off where the whole track lies within one button.</summary>
    public bool BoxesTakeClicks { get; set; } = true;

    /// <summary>For a <see cref="Bubble"/> to point at.</summary>
    public UiRect BoxAt(int index) => _stops[index].Rect;

    /// <param name="boxes">By rising goal.</param>
    public void Show(IReadOnlyList<TrackBox> boxes, long progress)
    {
        bar.Amount = ShareOf(boxes, progress);
        _stops.Show(box, bar.Object, boxes, (stop, shown, index) =>
        {
            stop.Rect.Anchor = new Spot((index + 1f) / boxes.Count, 0.5f);
            stop.Rect.LocalScale = new Vector2(Math.Min(1, RoomFor / boxes.Count));
            var chest = index == boxes.Count - 1 ? "chests/gloam" : index < (boxes.Count - 1) / 2 ? "chests/wood" : "chests/royal";
            stop.Show(shown, chest, BoxesTakeClicks ? () => BoxClicked?.Invoke(index) : null);
        });
        for (var index = boxes.Count - 1; index >= 0; index--)
            _stops[index].Object.BringToFront(); // where boxes stand close, the next one would cover this one's red dot
    }

    /// <summary>The boxes stand evenly though their goals may not, so the bar is filled from one to the next.</summary>
    private static float ShareOf(IReadOnlyList<TrackBox> boxes, long progress)
    {
        var before = 0L;
        for (var i = 0; i < boxes.Count; i++)
        {
            if (progress < boxes[i].Goal)
                return (i + (float)(progress - before) / (boxes[i].Goal - before)) / boxes.Count;
            before = boxes[i].Goal;
        }

        return 1;
    }
}
