using Gloamfield.Engine.Motion;
using AudioType = Gloamfield.Shared.Tables.TableDefine.Audio.Type;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>How it all began, in pictures that come one after another. A click at any moment leads into the first level.</summary>
public sealed class UIBeginingPlot : UIDisplay
{
    private const int FirstLevel = 1;
    private const float StoryVolume = 0.2f;
    private const float HastyTime = 0.1f;
    private const float PulseScale = 1.2f;
    private const float PulseTime = 0.5f;

    public UIPlotFullImg fullImg = null!;
    public UILogicButton skipBtn = null!;

    /// <summary>Its children are the pictures; the last one calls the player to the field.</summary>
    public SceneObject ScaleRoot = null!;

    public UILogicButton play = null!;

    private int index;
    private float musicVolume;
    private Tween tweener;
    private UIPlotVoice? voice;
    private bool skip;

    /// <summary>Seconds in which a picture fades in.</summary>
    public float showTime { get; set; } = 2;

    /// <summary>Seconds from then until the next.</summary>
    public float waitTime { get; set; } = 0.8f;

    public void OnClickSkip()
    {
        (skip, showTime, waitTime) = (true, HastyTime, HastyTime);
        voice?.StopVoice();
        var running = tweener; // its end puts the next one into the field
        running.Kill(complete: true);
    }

    /// <summary>The story is behind the player, whether the server lets him in or not.</summary>
    public static void EnterBattleFight()
    {
        var global = ClientEntry.Global;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.login_Backstory_Start);
        global.Levelid = FirstLevel;
        global.beginPlot = true;
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.Game_Level_enter, ("level_id", "0"), ("level_name", Utils.Table.Load<DRLevel>(FirstLevel)!.Name),
            ("is_first_enter", "true"), ("is_energy_enough", "true"));
        SDKDefine.SetReason(SDKDefine.CR_EnterLevel);
        global.Stage.Begin(() => Utils.Game.RequestEnterFight(FirstLevel));
    }

    protected internal override void OnClickBackGround() => EnterBattleFight();

    protected override void PlayOpenSound() { }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Story);
        musicVolume = ClientEntry.LogicSound.GetGlobalVolume(AudioType.Music);
        ClientEntry.LogicSound.SetGlobalVolume(AudioType.Music, StoryVolume, save: false);
        skipBtn.Clicked += OnClickSkip;
        play.Clicked += EnterBattleFight;
        skipBtn.Object.Active = false;
        foreach (var panel in ScaleRoot.Children)
            panel.Active = false;
        AutoKillTweener(fullImg.Begin(BeginPlot));
    }

    protected override void OnDestoryDisplay() => ClientEntry.LogicSound.SetGlobalVolume(AudioType.Music, musicVolume, save: false);

    private void BeginPlot()
    {
        var (panel, tweens) = (ScaleRoot.Children[index++], Stage.Tweens);
        var isLast = index == ScaleRoot.Children.Count;
        (panel.Active, skipBtn.Object.Active) = (true, !skip && !isLast);
        if (isLast)
        {
            AutoKillTweener(tweens.Scale(panel.Transform, PulseScale, PulseTime).BackAndForth());
            return;
        }

        voice = skip ? null : panel.Get<UIPlotVoice>();
        voice?.PlayVoice();
        var picture = panel.GetOrAdd<FadeGroup>();
        picture.Alpha = 0;
        AutoKillTweener(tweener = tweens.Sequence(tweens.Fade(picture, 1, showTime), tweens.Pause(waitTime)).OnDone(BeginPlot));
    }
}
