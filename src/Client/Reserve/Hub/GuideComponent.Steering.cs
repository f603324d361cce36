namespace Gloamfield.Client.Screens.Hub;

// Steering the tutorial from outside.
public sealed partial class GuideComponent
{
    private const float HiddenPagesEnd = -600;

    /// <summary>Tells a step that its control was used in some other way than by a click through the overlay.</summary>
    public void ExternalEventClick(int id)
    {
        if (id >= 1)
            ClickGuideTargetEvent?.Invoke(id);
    }

    /// <summary>Whether a place on the canvas belongs to the page that is shown: the others wait far to the left.</summary>
    public bool InPageView(float x) => x > HiddenPagesEnd;
}
