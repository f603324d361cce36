using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>One attack of an enemy, begun as often as a test asks for it, against a hero who can't die.</summary>
internal sealed class Duel : IDisposable
{
    private const int Gun = 3001; // for attacks that throw out shots; its own pattern is not used

    private readonly TestBattle _test;
    private readonly DREnemy _row;
    private Enemy _enemy = null!;

    /// <param name="attack">A row of the weapon table.</param>
    public Duel(DREnemy row, int attack)
    {
        _row = row;
        _test = new TestBattle([
            .. TestBattle.EmptyField,
            Undying,
            new Row("Enemy", row.Id, ("Speed", "0.001"), ("DebutAction", "")),
            new Row("Enemy", row.Id, ("Skill", ""), ("ComboSkill", ""), ("TriggerSkill", $"{attack};{Gun}")),
        ]);
        _test.Disarm();
        _test.Run(seconds: 0.1f);
        Ground = new MarkedGround(_test);
    }

    /// <summary>So much health that no attack ends the battle.</summary>
    public static Row Undying { get; } = new("Const", 1, ("Data", "100000000"));

    public Hero Hero => _test.Hero;

    public MarkedGround Ground { get; }

    public List<string> Errors => _test.Errors;

    /// <summary>Clears the field and lets a new enemy begin its attack on a hero who stands at a place.</summary>
    public void Begin(Vector2 hero)
    {
        Clear();
        Hero.SetPosition(hero);
        _enemy = _test.AddEnemy(_row.Id, Vector2.Zero);
        _test.Stage.Step();
        var attack = _enemy.Weapon!.equWeapons[0];
        if (attack.GetWeaponType() != WeaponType.EnemyImpact)
            _enemy.BecomeAloft(true); // its body would be in the way
        _enemy.Weapon.ManualEmitter(attack);
    }

    /// <summary>Lets the hero walk with his usual speed, or stand.</summary>
    public void Steer(Vector2 way) => _test.Steer(way);

    /// <returns>Something has hurt the hero, be it what it may.</returns>
    public bool Step()
    {
        var health = Hero.Hp;
        _test.Stage.Step();
        return Hero.Hp < health;
    }

    /// <returns>The ground has hurt the hero, or a charge.</returns>
    public bool StepOnGround() => Ground.Step(charger: _enemy);

    public void Dispose() => _test.Dispose();

    private void Clear()
    {
        var left = new List<ActorEntity>();
        _test.Stage.FindAll(left);
        foreach (var thing in left)
        {
            if (thing is Enemy or BaseWeaponEntity or Effect)
                BattleEntityPool.Release(thing);
        }

        _test.Steer(Vector2.Zero);
        _test.Stage.Step();
    }
}
