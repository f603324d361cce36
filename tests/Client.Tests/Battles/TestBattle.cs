using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Battles;

/// <summary>
/// A real battle without a window, always alike with the same seed. It takes the game's own tables; a test names only the rows that
/// matter to it. The level is the first one unless another is given.
/// </summary>
internal sealed class TestBattle : IDisposable
{
    private readonly HeadlessGame _game;

    public TestBattle(params Row[] changes)
        : this(seed: 1, levelId: 1, saved: null, changes)
    {
    }

    /// <param name="prepare">What the player gains before it begins.</param>
    public TestBattle(Action prepare, params Row[] changes)
        : this(seed: 1, levelId: 1, saved: null, prepare, changes)
    {
    }

    /// <param name="saved">A battle to go on with.</param>
    public TestBattle(int seed, int levelId = 1, SaveFightData? saved = null, params Row[] changes)
        : this(seed, levelId, saved, static () => { }, changes)
    {
    }

    private TestBattle(int seed, int levelId, SaveFightData? saved, Action prepare, Row[] changes)
    {
        var log = TestLog.Into(Errors);
        _game = new HeadlessGame(
            log, seed, (name, text) => changes.Where(row => row.Table == name).Aggregate(text, static (text, row) => row.Apply(text)));
        prepare();
        Battle = _game.StartBattle(levelId, saved);
    }

    /// <summary>A level of each place.</summary>
    public static TheoryData<int> OneOfEachPlace => [1, 3, 5, 7, 9, 5001];

    /// <summary>Rows of a level in which nobody comes: an empty field for what a test puts there.</summary>
    public static Row[] EmptyField { get; } =
    [
        new("Level", 1, ("WavesTime", "0;10000"), ("EnemyWaves", "101;102"), ("InitialExp", ""), ("InitialBox", ""), ("InitialBox1", "")),
        new("Waves", 101, ("NormalEnemyGroup", ""), ("EliteEnemyGroup", ""), ("BOSSGroup", ""), ("NatureDrops", "")),
        new("Waves", 101, ("AtkGrow", "1"), ("HpGrow", "1")), // an enemy is as strong as its row says
    ];

    public Stage Stage => _game.Stage;

    public Battle Battle { get; private set; }

    public Hero Hero => Battle.controlHero!;

    /// <summary>Errors that were logged.</summary>
    public List<string> Errors { get; } = [];

    public List<Enemy> Enemies
    {
        get
        {
            var found = new List<Enemy>();
            Stage.FindAll(found);
            return found.FindAll(static enemy => !enemy.IsDead);
        }
    }

    /// <summary>Begins the first level anew.</summary>
    public Battle StartAgain() => Battle = _game.StartBattle(levelId: 1);

    public void Run(float seconds) => Stage.Run(seconds);

    /// <summary>Runs until something holds; fails when it never does.</summary>
    public void RunUntil(Func<bool> holds, float atMost)
    {
        for (var steps = (int)(atMost * 60); steps > 0; steps--)
        {
            if (holds())
                return;
            Stage.Step();
        }

        Assert.Fail($"it did not happen within {atMost} seconds");
    }

    /// <summary>Holds the stick; zero lets it go.</summary>
    public void Steer(Vector2 direction) => JoystickInstance.Instance!.SetKeyBoardDir(direction.X, direction.Y);

    /// <summary>The hero's weapons rest.</summary>
    public void Disarm() => Hero.weaponControl.equWeapons.ForEach(static weapon => weapon.GM_Disable = true);

    /// <summary>Puts an enemy on the field.</summary>
    public Enemy AddEnemy(int id, Vector2 at, ActorType type = ActorType.EnemyNormal)
    {
        var row = Utils.Table.Load<DREnemy>(id)!;
        var enemy = BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy)!;
        enemy.SetPosition(at);
        enemy.SetData(row, Battle.WavesTable ?? Utils.Table.Load<DRWaves>(101)!, type, Vector2.Zero);
        Battle.Spawn.EnemyAmout++;
        return enemy;
    }

    public void Dispose() => _game.Dispose();
}
