using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests;

/// <summary>What the journeys of all features do again and again.</summary>
internal static class Steps
{
    /// <summary>Clicks an entry of the main screen, and waits for the screen that it leads to.</summary>
    public static T Enter<T>(this TestGame game, string entry) where T : LogicUIBase
    {
        game.ClickEntry(entry);
        return game.WaitFor<T>();
    }

    /// <summary>Opens the window in which it lies, if it does.</summary>
    public static void ClickEntry(this TestGame game, string entry)
    {
        var button = game.WaitFor<UIMain>().FindButton(entry)!;
        var window = button.Object.GetAbove<EntryWindow>();
        if (UIMain.Current!.HasWindow && window is not { Object.Active: true })
            game.Back();
        if (window is { Object.Active: false })
            game.Click(window.Button.button);
        game.Click(button);
    }

    /// <summary>Whether a button of the main screen has its red dot, or will have it as soon as its window opens.</summary>
    public static bool HasDot(string entry)
    {
        var dot = UIMain.Current!.FindButton(entry)!.Object.GetBelow<RedDotItem>(evenInactive: true)!;
        return dot.IsWorking ? dot.curStatue : RedDotManage.Instance.Check(dot.curType, dot.specialPara);
    }

    /// <summary>Clicks a price in money, and says yes in the practice store.</summary>
    public static void Pay(this TestGame game, UILogicButton price)
    {
        game.Click(price);
        game.Click(game.WaitFor<UIPracticeStore>().ConfirmBtn);
    }

    /// <summary>Clicks something that pays, and closes the popup with the reward.</summary>
    public static void Collect(this TestGame game, Touchable button)
    {
        game.Click(button);
        game.CollectAward();
    }

    public static void CollectAward(this TestGame game) => game.Click(game.WaitFor<UIAward>().collect);

    /// <summary>Gives or takes so much of an item that the player has just this.</summary>
    public static void Set(this TestGame game, int item, int total) => game.Give(item, total - (int)game.Global.GetOwned(item));
}
