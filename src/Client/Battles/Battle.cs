using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Spawning;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Battles;

/// <summary>
/// One battle, from the first wave to the result. It is the scene's logic: everything on the field reaches it through
/// <see cref="Instance"/>. Screens only show it; it runs to its end without any.
/// </summary>
public sealed partial class Battle : LogicSceneBase<Battle>
{
    private const float SlowUpdateTime = 0.25f;

    // Parts of the scene

    public GetRangeActor monsterSearch = null!;
    public EnemiesSpawn enemiesSpawn = null!;
    public DropItemManager dropItemMng = null!;
    public DamageTextGenerate damageTextGenerate = null!;
    public GameViewBlock viewBlock = null!;
    public BombWhiteLight? bombLight;
    public BossEntrance bossEntrance = null!;

    private Transform? _bornPoint;
    private float _slowTickTime;
    private float _secondTickTime;

    /// <summary>The running battle. Whoever may be asked without one looks at <see cref="LogicSceneBase{T}.IsValid"/> first.</summary>
    public static new Battle Instance => LogicSceneBase<Battle>.Instance!;

    public Hero? controlHero { get; private set; }

    /// <summary>The pet that fights.</summary>
    public Pet? pet { get; private set; }

    /// <summary>The pet that lends a skill.</summary>
    public Pet? petFunc { get; private set; }

    public BattleData GBattle { get; private set; } = null!;

    public DRLevel Level => GBattle.CurLevelTable;

    public LevelType levelType => (LevelType)Level.Type;

    /// <summary>Gold and things from the field are the player's. A trial, which costs nothing, pays none of them.</summary>
    public bool PaysLoot => levelType != LevelType.Challenge;

    public MapType MapType { get; private set; } = MapType.Unkonw;

    public FightLevUpType fightLvUpType { get; private set; }

    /// <summary>It goes on with a battle that was left.</summary>
    public bool ContinueFight { get; private set; }

    /// <summary>Has begun.</summary>
    public bool ReadyOK { get; private set; }

    /// <summary>Is over, or waits for the hero to be revived: nothing on the field acts.</summary>
    public bool GameOver { get; private set; }

    /// <summary>The hero lies dead, and it is open whether he gets up again: what he was about to pick up waits for him.</summary>
    public bool IsReviveOpen => GameOver && !Settlement;

    /// <summary>The result is being settled.</summary>
    public bool Settlement { get; private set; }

    public bool IsVictory { get; private set; }

    /// <summary>The HUD is there to point at drops, or there is none.</summary>
    public bool UIReadyOK { get; private set; }

    /// <summary>The player left from the pause page.</summary>
    public bool initiativeLeave { get; set; }

    public Vector2 bornPosition => _bornPoint?.Position ?? Vector2.Zero;

    // The spawner keeps time and waves

    public EnemiesSpawn Spawn => enemiesSpawn;

    /// <summary>Whole seconds of fighting; it stands still while a boss is fought.</summary>
    public int FightTime => enemiesSpawn.fightTime;

    public int CurWave => enemiesSpawn.Wave;

    public DRWaves? WavesTable => enemiesSpawn.WavesTable;

    /// <summary>A boss is being fought.</summary>
    public bool BossWave => enemiesSpawn.BossFighting;

    public int bossIdIndex => enemiesSpawn.BossIndex;

    public int TotalNormalEnemyCount => enemiesSpawn.TotleNormalEnemyCount;

    public override bool IsEnableUpdate1S() => false;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        dropItemMng.DropUpdate(); // the last blow's loot falls even when it has ended the battle
        if (IsReviveOpen && IsDecided)
            PassLevel(); // the last boss has burnt to death beside the fallen hero
        if (GameOver)
            return;
        enemiesSpawn.SpawnUpdate(elapseSeconds);
        LevelBuffUpdate(elapseSeconds);

        _slowTickTime += elapseSeconds;
        if (_slowTickTime > SlowUpdateTime)
        {
            _slowTickTime -= SlowUpdateTime;
            SlowUpdate();
        }

        _secondTickTime += elapseSeconds;
        if (_secondTickTime >= 1)
        {
            _secondTickTime -= 1;
            if (!CheckPassState() && openDoubleTime)
                doubleTime++;
        }
    }

    /// <summary>The HUD is open.</summary>
    public void InitDataAfterUI() => UIReadyOK = true;

    protected internal override void OnRecycle()
    {
        base.OnRecycle();
        BattleEntityPool.Clear();
        StopBgm();
    }

    private void SlowUpdate()
    {
        if (_viewSize != Vector2.Zero)
            FollowView();
        OpenWaitingTurntable();
        if (MapType == MapType.Rect && CheckHeroVaild && !bossEntrance.LeadsCamera)
            CheckCameraView(controlHero.WPosition);
    }

    /// <summary>Lets the hero walk towards the edge of the arena without taking the camera beyond it.</summary>
    private void CheckCameraView(Vector2 hero)
    {
        const float deadZone = 0.8f;
        var half = _viewSize / 2;
        LogicCamera?.SetCameraDeadZoneWidth(hero.X + half.X >= 14.7f || hero.X - half.X <= -2.73f ? deadZone : 0);
        LogicCamera?.SetCameraDeadZoneHeight(hero.Y + half.Y >= 14 || hero.Y - half.Y <= -1 ? deadZone : 0);
    }
}
