using System.Diagnostics.CodeAnalysis;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Battles;

// Who dies, and what that brings.
public sealed partial class Battle
{
    private const int DeadlyDamage = 99999999;
    private const float LootFromWalls = 1.5f; // what the elites carried when a boss came, the hero could else only look at

    /// <summary>Enemies killed by the hero or by bombs.</summary>
    public int KillAmount { get; private set; }

    /// <summary>Bosses among them.</summary>
    public int KillBossAmount { get; private set; }

    /// <summary>The hero is there and alive.</summary>
    [MemberNotNullWhen(true, nameof(controlHero))]
    public bool CheckHeroVaild => controlHero is { IsDead: false, IsDestroyed: false };

    /// <summary>Counts a death and lets fall what the enemy carried.</summary>
    /// <param name="doubleExp">Whoever killed it finds everything twice.</param>
    public void EnemyDead(Enemy enemy, List<int> drops, KillType killType, Vector2 position, bool doubleExp)
    {
        var type = enemy.GetActorType;
        var isElite = type is ActorType.EnemyElite or ActorType.EnemyEliteEx;
        if (passType == PassType.KillBoss && enemy.tableData.Id == PassTypeParam)
            IsKillBossPassTheLevel = true;
        EliteList.Remove(enemy);
        DeleteBoss(enemy);
        enemiesSpawn.EnemyDead();

        if (killType == KillType.Default)
        {
            if (doubleExp && isElite)
                DropItem(drops, position, BattleDropType.Elite);
            return;
        }

        KillAmount++;
        if (isElite)
            Utils.Sound.PlaySound(Audio.AudioIDType.EliteFalls);
        if (type == ActorType.EnemyBoss)
            KillBossAmount++;
        controlHero?.KillEnemy(KillAmount, position, type);
        if (type == ActorType.EnemyBoss && BossEnemys.Count == 0)
            EndBossFight(drops, position);
        else if (isElite)
            DropItem(drops, WithinWalls(position, LootFromWalls), BattleDropType.Elite);
        else
            DropItem(drops, position, BattleDropType.Enemy, times: doubleExp ? 2 : 1);
        OnEnemyDeadEvent?.Invoke(true);
    }

    /// <summary>Sweeps all enemy fire away and hurts every enemy.</summary>
    /// <param name="kill">Nobody survives it.</param>
    /// <param name="light">The screen flashes.</param>
    public void PickBomb(bool kill, bool light)
    {
        if (!CheckHeroVaild)
            return;
        if (light)
            bombLight?.Bomb();

        ForAll(Const.EnemyWeapon, this, static (DamageCollision shot, Battle _) => shot.Destoryexternal());

        BombAll(kill ? DeadlyDamage : (int)(Const.GetTableFloatConst(ConstType.Bomb) * controlHero.Atk));
    }

    private void BombAll(int damage) => ForAll(Const.EnemyTag, damage, static (Enemy enemy, int damage) => enemy.BombActor(damage));

    private void EndBossFight(List<int> drops, Vector2 position)
    {
        PickBomb(kill: true, light: false);
        DropItem(drops, position, BattleDropType.Boss);
        _secondTickTime = 0; // a whole second until the victory is seen: the loot needs it to fly in
        enemiesSpawn.ExistBossFighting();
        RemoveBattleWalls();
        PlayMusicAfterBoss();
    }
}
