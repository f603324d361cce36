using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>A crate around a weapon: once it is broken, the hero can take the weapon.</summary>
public sealed class TreasureChestWeapon : CountedBox
{
    private const float BurstScale = 1.5f;
    private const float BurstSeconds = 0.1f;

    /// <summary>Shows the weapon.</summary>
    public Sprite icon = null!;

    /// <summary>What holds the weapon back: it bursts.</summary>
    public Transform EffRoot = null!;

    /// <summary>Seconds after which it goes, if the hero keeps farther away than <see cref="destoryDis"/>.</summary>
    public float destoryTime;

    public float destoryDis;

    private DRWeapon? _weapon;

    /// <summary>Broken, and waiting for the hero.</summary>
    public bool CanPick { get; private set; }

    public override void Pick(Transform target)
    {
        if (CanPick && !isPick && Battle.Instance.controlHero is { } hero)
            Recoil(hero.WPosition);
    }

    protected override void Init()
    {
        CanPick = false;
        EffRoot.LocalScale = Vector2.One;
        EffRoot.Object.Active = true;
        Object.Layer = Const.Layer.EnemyLayer;
        _weapon = Battle.Instance.WavesTable == null ? null : Battle.Instance.OnPickWeaponEvent?.Invoke();
        if (_weapon == null)
        {
            DestoryDropObj();
            return;
        }

        if (_weapon.Icon != "")
            icon.Picture = Stage.Pictures.Find(_weapon.Icon);
        base.Init();
        Stay(destoryTime);
    }

    protected override void BeHit()
    {
        if (!CanPick)
            base.BeHit();
    }

    protected override void Break()
    {
        CanPick = true;
        Battle.Instance.DeleteBrokenItem(this); // nothing left to aim at
        Object.Layer = Const.Layer.ItemLayer;
        ccollider!.Enabled = false;
        ccollider.Enabled = true; // a hero who stands beside it touches it anew
        var burst = Stage.Tweens.Scale(EffRoot, BurstScale, BurstSeconds).Ease(Ease.OutQuad);
        AutoKillTweener(burst.OnDone(this, static box => box.EffRoot.Object.Active = false));
    }

    protected override void ProcessEvent()
    {
        var battle = Battle.Instance;
        if (_weapon == null || battle.controlHero is not { } hero || !hero.PickWeapon(_weapon))
            return;
        var level = hero.weaponControl.GetAfterLvWeapon(_weapon);
        if (level >= 0)
            battle.OnWeaponLevUpEvent?.Invoke(_weapon, level, true);
    }

    protected override void OnLateUpdated(float seconds)
    {
        GoHerAnimtion(seconds);
        if (!isPick)
            LeaveWhenAlone(destoryDis, destoryTime);
    }
}
