using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Before the very first fight, which waits meanwhile: how the hero is led, and that he strikes by himself.</summary>
public sealed class BattleGuide1 : GameComponent
{
    public const int Id = 1;

    private const float LockTime = 1.5f;

    /// <summary>Says how to go on, when there has been time to look.</summary>
    public SceneObject Step2 = null!;

    /// <summary>The whole screen.</summary>
    public Button panel = null!;

    public void OnClickPanel()
    {
        if (!Step2.Active)
            return;
        ClientEntry.Guide.GuideComplete(Id);
        Object.Destroy();
        Utils.UI.ResumeFight();
        Client.Battles.Battle.Instance.controlHero?.CheckBattleGuide();
    }

    protected override void OnWoken()
    {
        panel.Clicked += OnClickPanel;
        Stage.Tweens.Pause(LockTime).InRealTime().OwnedBy(this).OnDone(() => Step2.Active = true);
    }

    protected override void OnUpdated(float seconds)
    {
        if (JoystickInstance.Instance?.StickDirection is { } way && way != Vector2.Zero)
            OnClickPanel(); // he walks already
    }
}
