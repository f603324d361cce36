/*
 * Examines an open screen, or a single piece, as it stands at this moment and returns its faults
 * as sentences, an empty list meaning none. Complaints first looks at pictures and texts, then
 * compares labels with labels and buttons with buttons. Whatever is scrolled away or lies behind a
 * wall or a bubble is left out, since nobody can see or click it. Positions are compared in world
 * units, with a little slack for rounding. Nothing is changed, but the layout must have settled
 * before the call.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>
/// Looks for what a player would see as broken: texts without words or room, controls over each other or beside the screen.
/// </summary>
internal static class ScreenCheck
{
    private const float Slack = 2; // canvas units that nobody notices
    private const float LeastShare = 0.55f; // of its size: a text that had to shrink further looks like a mistake

    /// <summary>
    /// The middle of the screen is the origin, so it reaches from -360 to 360 and from -640 to 640.
    /// </summary>
    private static readonly Area Screen = Area.Around(default, new(720, 1280));

    public static List<string> Complaints(Component screen)
    {
        var complaints = new List<string>();
        var pictures = screen.Stage.Pictures;
        if (pictures.Names.Count > 1) // they have been made
        {
            // An image without a picture is fine. One that names a picture which the stage does
            // not have is not.
            complaints.AddRange(All<Image>(screen.Object).Where(image => image.Picture is { } picture && !pictures.Has(picture.Name))
                .Select(static image => $"{image}: there is no picture {image.Picture}"));
        }

        var labels = SeenLabels(screen);
        foreach (var label in labels)
        {
            // A chain, so a label gets one complaint at most, for the first thing that is wrong
            // with it.
            if (label.Text.Contains("<NoKey>"))
                complaints.Add($"{label}: nobody has translated {label.Text}");
            else if (!label.Layout.Box.Grown(Slack).Contains(label.Layout.Bounds))
                complaints.Add($"{label}: \"{label.Text}\" takes {label.Layout.Bounds.Size} in a box of {label.Layout.Box.Size}");
            else if (label.Layout.HasTornWord)
                complaints.Add($"{label}: \"{label.Text}\" breaks within a word");
            else if (label.Layout.Size < LeastShare * label.Size)
                complaints.Add($"{label}: \"{label.Text}\" is as small as {label.Layout.Size:0}, in place of {label.Size:0}");
        }

        // Labels are compared by the room their words take, not by their boxes, which may well
        // overlap.
        Compare(labels, static label => label.Layout.Bounds.Transformed(label.Transform.World), complaints);
        var covered = Covered(screen);
        var buttons = All<Button>(screen.Object).FindAll(button => button.IsUsable && IsSeen(button) && !covered.Contains(button));
        Compare(buttons, static button => button.Rect.WorldArea, complaints);
        foreach (var button in buttons.Where(static button => !Screen.Grown(Slack).Contains(button.Rect.WorldArea)))
            complaints.Add($"{button} stands out of the screen");
        return complaints;
    }

    /// <summary>Those that have a text and are not scrolled away or behind something.</summary>
    public static List<Label> SeenLabels(Component screen)
    {
        var covered = Covered(screen);
        return All<Label>(screen.Object).FindAll(label => label.Text.Length > 0 && IsSeen(label) && !covered.Contains(label));
    }

    private static void Compare<T>(List<T> things, Func<T, Area> areaOf, List<string> complaints) where T : Component
    {
        for (var i = 0; i < things.Count; i++)
        {
            // Starts behind i, so that each pair is looked at once and nothing is compared with
            // itself.
            for (var j = i + 1; j < things.Count; j++)
            {
                var (one, other) = (areaOf(things[i]), areaOf(things[j]));
                var belongTogether = IsWithin(things[i].Object, things[j].Object) || IsWithin(things[j].Object, things[i].Object);
                // One of the two is shrunk by the slack first: areas that share 1.5 units pass,
                // those that share 3 do not. Things of which one sits inside the other are meant
                // to overlap.
                if (one.Grown(-Slack).Overlaps(other) && !belongTogether)
                    complaints.Add($"{things[i]} and {things[j]} lie over each other");
            }
        }
    }

    /// <summary>What lies below a wall over the whole screen, such as the dim behind a panel, or below a bubble.</summary>
    private static HashSet<Component> Covered(Component screen)
    {
        // The place in this list counts as depth: what comes earlier is taken to lie further back.
        var all = All<Component>(screen.Object);
        // The last wall counts, as it hides the most. If there is none the index is -1.
        var wall = all.FindLastIndex(
            static part => part is Touchable { IsWorking: true } wall && wall.Rect.WorldArea.Grown(Slack).Contains(Screen));
        var belowBubbles = all.OfType<Bubble>().SelectMany(bubble => all.TakeWhile(part => part.Object != bubble.Object)
            .Where(part => part.Transform is UiRect rect && rect.WorldArea.Overlaps(bubble.Rect.WorldArea)));
        // With no wall Take(0) yields nothing, so all[-1] is not reached. The objects that hold
        // the wall come before it in the list but are not behind it, so they are left out.
        return [.. all.Take(Math.Max(0, wall)).Where(part => !IsWithin(all[wall].Object, part.Object)), .. belowBubbles];
    }

    private static List<T> All<T>(SceneObject thing) where T : class
    {
        var found = new List<T>();
        thing.GetAllBelow(found);
        return found;
    }

    /// <summary>Not scrolled out of a list.</summary>
    private static bool IsSeen(Component thing)
    {
        var area = ((UiRect)thing.Transform).WorldArea;
        for (var above = thing.Object.Parent; above != null; above = above.Parent)
        {
            // A thing that is cut off even in part counts as unseen, beyond the slack. Each mask
            // on the way up is asked, so lists within lists work too.
            if (above.Get<Mask>() != null && above.Transform is UiRect window && !window.WorldArea.Grown(Slack).Contains(area))
                return false;
        }

        return true;
    }

    private static bool IsWithin(SceneObject inner, SceneObject outer)
    {
        // Starts at the parent, so an object is not within itself.
        for (var above = inner.Parent; above != null; above = above.Parent)
        {
            if (above == outer)
                return true;
        }

        return false;
    }
}
