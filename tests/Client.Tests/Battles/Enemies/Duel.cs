using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>One attack of an enemy, begun as often as a test asks for it, against a hero who can't die.</summary>
internal sealed class Duel : IDisposable
{
    private const int Gun = 3001; // for attacks that throw out shots; its own pattern is not used
    private const float Touch = 0.5f; // units from the middle of the hero's body, within which others may touch it

    private readonly TestBattle _test;
    private readonly DREnemy _row;
    private readonly int _attack;

    /// <param name="attack">A row of the weapon table.</param>
    public Duel(DREnemy row, int attack)
    {
        (_row, _attack) = (row, attack);
        _test = new TestBattle([
            .. TestBattle.EmptyField,
            new Row("Const", 1, ("Data", "100000000")),
            new Row("Enemy", row.Id, ("Speed", "0.001"), ("Skill", ""), ("ComboSkill", ""), ("DebutAction", ""), ("TriggerSkill", $"{attack};{Gun}")),
        ]);
        _test.Disarm();
        _test.Run(seconds: 0.1f);
        Ground = new MarkedGround(_test.Stage);
    }

    public Hero Hero => _test.Hero;

    public Enemy Foe { get; private set; } = null!;

    public MarkedGround Ground { get; }

    public List<string> Errors => _test.Errors;

    /// <summary>Clears the field and lets a new enemy begin its attack on a hero who stands at a place.</summary>
    public void Begin(Vector2 hero)
    {
        Clear();
        Hero.SetPosition(hero);
        Foe = _test.AddEnemy(_row.Id, Vector2.Zero);
        _test.Stage.Step();
        var attack = Foe.Weapon!.equWeapons[0];
        if (attack.GetWeaponType() != WeaponType.EnemyImpact)
            Foe.BecomeAloft(true); // its body would be in the way
        Foe.Weapon.ManualEmitter(attack);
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

    /// <returns>The ground has hurt the hero, or a charge. Shots are seen by themselves, and so is who was called for help.</returns>
    public bool StepOnGround()
    {
        var isTouched = false;
        foreach (var near in _test.Battle.OverlapCircleAll(Hero.Middle, Touch, Const.Layer.EnemyAndWeaponLayerMask))
            isTouched |= near.Object.Get<DamageCollision>() != null || (near.Object.Get<Enemy>() is { } other && other != Foe);
        return Step() && !isTouched;
    }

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
