using Gloamfield.Client;
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;

namespace Gloamfield.Bench;

/// <summary>
/// The heaviest moment of a real battle: a hero with six evolved weapons, an evolved pet and gear that acts walks in a circle through
/// a thousand monsters. Numbers rise over them, they die and come again, and the ground is covered with what they have dropped.
/// </summary>
public sealed class FullBattleBench
{
    private const int Monsters = 1000;
    private const int Drops = 3000;
    private const int MonsterId = 104;
    private const string MonsterHealth = "2500"; // about sixty die in a second
    private const int Gem = 205001;
    private const int Chick = 700003;
    private const float DegreesPerStep = 1; // of the hero's circle

    // Pools grow whenever more is needed than ever before. So that they have their size, each weapon has a twin at first,
    // and twice as much lies about until a magnet takes it.
    private const int StepsWithTwins = 2500;

    private static readonly int[] Weapons = [201, 202, 204, 206, 210, 211];
    private static readonly int[] GearEffects = [1034, 1043, 1044, 1045, 1046]; // healing, lightning, a ring, fields and bursts

    private readonly Battle _battle;
    private readonly DREnemy _monster = Utils.Table.Load<DREnemy>(MonsterId)!;
    private readonly DRWaves _wave = Utils.Table.Load<DRWaves>(101)!;
    private readonly List<DropBase> _drops = new(3 * Drops);
    private readonly List<BaseWeapon> _twins = [];
    private int _step;
    private int _placed;

    private FullBattleBench(Battle battle)
    {
        _battle = battle;
        battle.GM_God = battle.GM_FixedLv = true;
        ClientEntry.Global.FightDamageText = true;
        var hero = battle.controlHero!;
        hero.weaponControl.UnEquipMainWeapon();
        foreach (var id in Weapons)
        {
            hero.weaponControl.EquipWeapon(id);
            var row = Utils.Table.Load<DRWeapon>(id)!;
            _twins.Add(WeaponTemplates.Create(row, hero.weaponControl.Object)!);
            _twins[^1].SetTableData(row);
        }

        battle.CreateTryPet(Chick);
        while (battle.pet!.Weapon.LevUp()) { }
    }

    public static BattleBench.Figures Measure()
    {
        using var game = new HeadlessGame(new Log(), seed: 7, ChangeTable);
        ClientEntry.Global.heroModel.equipmentEffs.AddRange(GearEffects);
        var bench = new FullBattleBench(game.StartBattle(levelId: 1));
        var figures = BattleBench.Run(game.Stage, bench.Step);
        if (bench._battle.KillAmount < Monsters || bench._battle.controlHero!.EquEff.Datas.Count == 0)
            throw new InvalidOperationException("that was not the fight to be measured: few have died, or the gear was not worn");
        return figures;
    }

    private static string ChangeTable(string name, string table) =>
        name == "Enemy" ? table.With("Hp", MonsterHealth).With("Drop", "1003") : TableText.EmptyField(name, table);

    private void Step()
    {
        var way = Transform.Direction(++_step * DegreesPerStep);
        Client.Battles.View.JoystickInstance.Instance!.SetKeyBoardDir(way.X, way.Y);
        for (; _battle.Spawn.EnemyAmout < Monsters; _battle.Spawn.EnemyAmout++)
        {
            var enemy = BattleEntityPool.Get<Enemy>(_monster.Model, BattleEntityPool.EntityType.Enemy)!;
            enemy.SetPosition(_battle.controlHero!.WPosition + BattleBench.PlaceOf(Monsters / 4 + _placed++ % Monsters));
            enemy.SetData(_monster, _wave, TableDefine.ActorType.EnemyNormal, Vector2.Zero);
        }

        if (_step == StepsWithTwins)
        {
            _twins.ForEach(static twin => twin.UnEquip());
            _battle.PickMagnet();
        }

        if (_step % 60 == 1)
            KeepDrops();
    }

    /// <summary>Holds what lies on the ground at its number, whatever falls and is picked up.</summary>
    private void KeepDrops()
    {
        var wanted = _step < StepsWithTwins ? 2 * Drops : Drops;
        _drops.Clear();
        _battle.Stage.FindAll(_drops);
        for (var i = wanted; i < _drops.Count; i++)
        {
            if (!_drops[i].isPick)
                _drops[i].DestoryDropObj();
        }

        for (var i = _drops.Count; i < Math.Min(wanted, _drops.Count + 1000); i++) // so many are laid out within a second
            _battle.DropItem(Gem, Utils.RandomPosInRange(14, 5), BattleDropType.Enemy);
    }
}
