namespace Gloamfield.Client.Screens.Hub;

/// <summary>A step of the tutorial, and the object that has announced it.</summary>
public sealed record GuideInfo(DRGuide table, SceneObject? marker)
{
    public int id => table.Id;

    /// <summary>What the step points at, while the player could use it if the tutorial were not there.</summary>
    public Touchable? target =>
        marker is { IsDestroyed: false, IsActiveInScene: true } && IsBeforePlayer(marker)
        && Lessons.Aim(table, marker) is { IsUsable: true } control ? control : null;

    public bool CanBeShown => HasMarker ? target != null : table.NoTarget && IsGameAtRest;

    /// <summary>Its control is gone for good.</summary>
    public bool IsLost => !HasMarker && !table.NoTarget;

    private static bool IsGameAtRest => !StandaloneGame.Instance!.waitLock.blocker.Active && !ProcedureLoadingView.Instance.IsVisible();

    private bool HasMarker => marker is { IsDestroyed: false };

    private static bool IsBeforePlayer(SceneObject marker) =>
        marker.GetAbove<LogicUIBase>() == ClientEntry.UIDisplay.GetTopActiveUIBut<UIGuide>() && IsGameAtRest
        && (marker.GetAbove<UIMain>() is not { } main || IsInView(marker, main));

    /// <summary>Nobody is led to the page on which he is.</summary>
    private static bool IsInView(SceneObject marker, UIMain main) => !main.HasWindow && !main.BattlePage.IsLeaving
        && (marker.GetAbove<BaseMainPage>()?.CurPage ?? main.curPage) == main.curPage
        && marker.Get<MenuScaleButton>()?.Index != (int)main.curPage;
}
