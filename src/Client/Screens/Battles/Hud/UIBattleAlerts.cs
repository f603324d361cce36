using Gloamfield.Client.Battles;
using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Warns of large waves and bosses on their way. Behind a page it hides, or its words would mix with those there.</summary>
public sealed class UIBattleAlerts : Component
{
    private const float ShownSeconds = 3; // game time

    public FadeGroup group = null!;
    public SceneObject LargeWaveObject = null!;
    public SceneObject BossObject = null!;

    private SchedulerHandle _hiding;

    protected override void OnStarted()
    {
        if (Battle.IsValid())
            Battle.Instance.OnAlertsEvent = OnAlertsEvent;
    }

    protected override void OnUpdated(float seconds) => group.Alpha = Utils.UI.fightUIState == Utils.UI.FightUIState.Normal ? 1 : 0;

    private void OnAlertsEvent(EventAlerts alert)
    {
        Utils.Sound.PlaySound(alert == EventAlerts.Boss ? Audio.AudioIDType.BossWarning : Audio.AudioIDType.LargeWave);
        ClientEntry.Scheduler!.Unscheduler(_hiding);
        BossObject.Active = alert == EventAlerts.Boss;
        LargeWaveObject.Active = alert == EventAlerts.LargeWaves;
        _hiding = ClientEntry.Scheduler.SchedulerTrigger(ShownSeconds, this, _ => BossObject.Active = LargeWaveObject.Active = false);
    }
}
