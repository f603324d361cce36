namespace Gloamfield.Reserve.Widgets;

/// <summary>
/// Says what kind of window a screen is. Only <see cref="eWindowTypes.Persist"/> matters: it stays when the others are closed.
/// </summary>
public sealed class ScreenWindow : Component
{
    public eWindowTypes WindowType;
}

public enum eWindowTypes { Undef = -1, Stand, FullScreen, Persist, ModalFullScreen, ModalStand }

public static class ScreenWindows
{
    public static eWindowTypes WindowType(this LogicUIBase screen) => screen.Get<ScreenWindow>()?.WindowType ?? eWindowTypes.Stand;

    public static void SetWindowType(this LogicUIBase screen, eWindowTypes type) =>
        screen.Object.GetOrAdd<ScreenWindow>().WindowType = type;

    /// <summary>Its name without the folders, such as "UIMain".</summary>
    public static string GetNoExtNoPathName(this LogicUIBase screen) => Path.GetFileName(screen.AssetName);

    public static List<LogicUIBase> GetAllLoadedUIForms(this UIDisplayManagerComponent screens) =>
        [.. screens.Normal.Children.Concat(screens.Top.Children).Select(static one => one.Get<LogicUIBase>()).OfType<LogicUIBase>()
            .Where(static screen => !screen.IsClosed)];

    /// <summary>Closes the screens that are seen.</summary>
    public static void DeleteAll(this UIDisplayManagerComponent screens, LogicUIBase? noDeleteThis = null) =>
        Close(screens, screen => screen != noDeleteThis && screen.Object.Active);

    /// <summary>Closes the hidden ones, too.</summary>
    public static void DeleteAllShow(this UIDisplayManagerComponent screens, LogicUIBase? noDeleteThis = null) =>
        Close(screens, screen => screen != noDeleteThis);

    /// <summary>A timer that ends when the screen closes.</summary>
    public static SchedulerComponent.SchedulerHandle SchedulerTrigger(
        this LogicUIBase screen, float interval, Action<float> callback, uint times = 1, bool immediately = false)
    {
        var timer = ClientEntry.Scheduler!.SchedulerTrigger(interval, screen, callback, times, immediately);
        screen.Closed += () => screen.UnschedulerTrigger(timer);
        return timer;
    }

    public static void UnschedulerTrigger(this LogicUIBase screen, SchedulerComponent.SchedulerHandle timer) =>
        ClientEntry.Scheduler!.Unscheduler(timer);

    private static void Close(UIDisplayManagerComponent screens, Predicate<LogicUIBase> goes) =>
        screens.GetAllLoadedUIForms().FindAll(screen => goes(screen) && screen.WindowType() != eWindowTypes.Persist)
            .ForEach(static screen => screen.CloseSelf());
}
