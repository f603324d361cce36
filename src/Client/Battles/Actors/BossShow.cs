using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Skeletons;
using static Gloamfield.Shared.Tables.TableDefine.Audio;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>Makes an event of a boss's entrance and of its fall. It is only to be seen: the fight is the same without it.</summary>
public sealed class BossShow : GameComponent
{
    private const string Landing = "land"; // moments in the clip of its entrance
    private const string Roaring = "roar"; // and the clip that follows it
    private const float SwellSeconds = 0.3f;
    private const float ShakeRange = 0.3f;
    private const float ShakeSeconds = 0.5f;

    private const short BeforeAllWeapons = -3; // numbers and the hero are still before it

    private static readonly Vector2 Swollen = new(1.4f, 1.3f);

    // The effects: while it comes down, as it lands, as it roars, and as it bursts

    public string DebutRes = "";
    public string LandRes = "";
    public string RoarRes = "";
    public string FallRes = "";

    private Enemy _boss = null!;
    private Skeleton _puppet = null!;

    /// <summary>From now on an arrow points at it whenever it is out of view.</summary>
    public void Enter()
    {
        ActorEntity.SimplePlayEffect(DebutRes, TF.Position);
        Battle.Instance.AddDropItemArrow(TF);
        Battle.Instance.bossEntrance.Name(_boss);
        (_puppet.SortingLayer, _puppet.Order) = ("Front", BeforeAllWeapons);
    }

    /// <summary>It has been seen: from now on it stands among the others.</summary>
    public void Join() => (_puppet.SortingLayer, _puppet.Order) = ("Actors", 0);

    /// <summary>It lights up, swells and bursts.</summary>
    public void Fall(Transform art)
    {
        _puppet.Hit();
        _boss.AutoKillTweener(Stage.Tweens.Scale(art, Swollen, SwellSeconds).Ease(Ease.InBack).OnDone(this, static show => show.Burst()));
    }

    protected override void OnWoken()
    {
        (_boss, _puppet) = (Get<Enemy>()!, Object.GetBelow<Skeleton>()!);
        _puppet.Happened += OnClipEvent;
    }

    private void OnClipEvent(string name)
    {
        if (name == Landing)
            Play(LandRes, AudioIDType.BossLands);
        if (name != Roaring)
            return;
        _puppet.Play(Roaring);
        Utils.Sound.PlaySound(AudioIDType.BossRoars);
        if (ActorEntity.SimplePlayEffect(RoarRes, TF.Position) is { } roar)
            roar.Transform.LocalScale = new Vector2(_puppet.FlipX ? -1 : 1, 1);
    }

    private void Burst()
    {
        _boss.ShowArtRoot(false);
        Play(FallRes, AudioIDType.BossFalls);
    }

    private void Play(string effect, AudioIDType sound)
    {
        Utils.Sound.PlaySound(sound);
        ActorEntity.SimplePlayEffect(effect, TF.Position);
        LogicSceneBase.LogicCamera?.CameraShake(ShakeRange, ShakeSeconds);
    }
}
