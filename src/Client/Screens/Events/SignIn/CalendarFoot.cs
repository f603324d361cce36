namespace Gloamfield.Client.Screens.Events;

/// <summary>Below a calendar: the button while a day waits, else how long it is until the next.</summary>
public sealed class CalendarFoot : UiPart
{
    public UILogicButton claim = null!;
    public SceneObject tomorrow = null!;

    public void Show(bool isDue) => (claim.Object.Active, tomorrow.Active) = (isDue, !isDue);
}
