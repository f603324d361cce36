using Gloamfield.Client.Battles;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests;

// Battles, for journeys that are about what comes before and after them.
internal sealed partial class TestGame
{
    /// <summary>Sets out for the level that the main screen shows.</summary>
    public void ClickStart()
    {
        if (WaitFor<UIMain>().HasWindow)
            Back();
        Click(UIMain.Current!.BattlePage.Start);
    }

    /// <summary>From the main screen into its level, as in <see cref="WaitForBattle"/>.</summary>
    public Battle StartBattle()
    {
        ClickStart();
        return WaitForBattle();
    }

    /// <summary>From the click that left a battle to the main screen, with its pop-ups closed.</summary>
    public void ReturnHome()
    {
        WaitForMainScreen();
        ClosePopUps();
    }

    /// <summary>Waits until the battle that a click has begun is running: its rules are read, its offers declined.</summary>
    public Battle WaitForBattle()
    {
        WaitUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureBattle && !IsHeldUp, LoadingPatience, "a battle");
        Fight(seconds: 1.5f);
        return Battle.Instance;
    }

    /// <summary>Lets the battle run for so long. The hero stands still and takes the first of every choice.</summary>
    public void Fight(float seconds)
    {
        var end = Stage.Clock.GameTime + seconds;
        for (var keys = 0; Stage.Clock.GameTime < end || Stage.Clock.Scale == 0; Step())
        {
            if (Stage.Clock.Scale > 0)
                continue;
            Assert.True(keys++ < 100 + seconds, $"The battle does not go on. {Situation()}");
            Run(ClickPause);
            if (Stage.Clock.Scale == 0)
                Strike(Top is UIBattle ? Key.Enter : Key.Escape);
        }
    }

    /// <summary>Ends the running battle as if its minutes had been fought, and waits for its result.</summary>
    public UILevelResult EndBattle(bool isVictory = true)
    {
        _clock.Now += TimeSpan.FromMinutes(5);
        if (isVictory)
            Battle.Instance.PassLevel();
        else
            Battle.Instance.PassFail();
        var result = WaitFor<UILevelResult>();
        WaitUntil(() => result.settleBtnAni.Rect.Offset.Y > 0); // its buttons come last
        return result;
    }

    /// <summary>Loses the running battle while nobody answers, and goes home. Gives the line for <c>Global.ReConnectBind</c>.</summary>
    public GameConnection LoseUnheard()
    {
        MoveClock(TimeSpan.FromMinutes(5));
        Fight(seconds: 0); // a battle that stands still behind a choice never ends
        var line = Global._connection!;
        Global.ReConnectBind(CutLine());
        Battle.Instance.PassFail();
        Click(WaitFor<UIMessageBox>().OkBtn);
        ReturnHome();
        return line;
    }

    /// <summary>From the click that began a battle to the main screen after it. Pop-ups stay.</summary>
    public void PlayBattle(bool isVictory = true)
    {
        WaitForBattle();
        Click(EndBattle(isVictory).OkBtn);
        WaitForMainScreen();
    }
}
