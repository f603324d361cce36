namespace Gloamfield.Client.Screens.Hub;

// Steering the tutorial from outside.
public sealed partial class GuideComponent
{
    /// <summary>Drops the step that is shown and all that are announced. None is finished: they come again with their controls.</summary>
    public void SkipAllGuide()
    {
        guideList.Clear();
        waitProcessGuide.Clear();
        StepOver();
    }
}
