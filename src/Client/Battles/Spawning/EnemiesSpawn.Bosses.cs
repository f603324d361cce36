using Gloamfield.Client.Battles.Traps;

namespace Gloamfield.Client.Battles.Spawning;

// Bosses come announced, sweep the field and are fought alone. Elites that were saved come back.
public sealed partial class EnemiesSpawn
{
    private const int AlertBefore = 2; // seconds before the wave that it announces

    /// <summary>How hard a boss's arrival shakes the camera.</summary>
    public float ShakeRange = 1;

    private readonly Queue<SaveEliteEx> _savedElites = new();
    private int _saveBossIndex = -1;
    private bool _wasAlerted;
    private bool _isFieldSwept;

    /// <summary>The clock stands still and no monsters come.</summary>
    public bool BossFighting
    {
        get;
        set
        {
            field = value;
            if (!value)
                BossIndex = -1;
        }
    }

    /// <summary>Which of the wave's bosses is being fought; -1 for none.</summary>
    public int BossIndex { get; private set; } = -1;

    /// <summary>The camera shows more, once and for the whole battle.</summary>
    public bool CamFar { get; private set; }

    /// <summary>Where the hero stood when a boss was last announced.</summary>
    public Vector2 HeroAlertPos { get; private set; }

    /// <summary>The last boss is dead.</summary>
    public void ExistBossFighting() => BossFighting = false;

    /// <summary>Announces what the next wave brings.</summary>
    private void EventAlerts()
    {
        if (_wasAlerted || WavesTable is not { EventAlerts: not 0 } wave || _nextWaveTime - AlertBefore > fightTime)
            return;
        _wasAlerted = true;
        var alert = (EventAlerts)wave.EventAlerts;
        Battle.Instance.OnAlertsEvent?.Invoke(alert);
        if (alert != TableDefine.EventAlerts.Boss)
            return;
        HeroAlertPos = HeroPosition;
        if (wave.BattleWalls != "")
            Battle.Instance.BattleWalls(wave.BattleWalls);
        Battle.Instance.bossEntrance.Announce();
    }

    private void CameraFar()
    {
        if (CamFar)
            return;
        CamFar = true;
        LogicSceneBase.LogicCamera?.FarOrthographicSize();
    }

    /// <summary>Makes room for a boss and shakes all that stands.</summary>
    /// <returns>Where it appears.</returns>
    private Vector2 ArriveBoss(DREnemy row, int bossIndex)
    {
        var battle = Battle.Instance;
        battle.bossEntrance.Appear(battle.BossPlace);
        if (!_isFieldSwept)
        {
            BossFighting = true;
            _isFieldSwept = true;
            battle.PickBomb(kill: true, light: false); // it flashes as he lands
            BossIndex = bossIndex;
        }

        battle.AddCreateBoss(row.Id);
        if (row is { RepelledAxis: [var x, var y, ..], RepelledTime: > 0 } && battle.controlHero is { } hero)
            hero.ActorRepel(battle.WithinWalls(hero.WPosition + new Vector2(x, y), Fence.Inside) - hero.WPosition, row.RepelledTime);
        if (row.ShakeTime > 0)
            LogicSceneBase.LogicCamera?.CameraShake(ShakeRange, row.ShakeTime);
        return battle.BossPlace;
    }

    /// <summary>An elite of a battle that was left comes back as it was.</summary>
    private void SpawnSaveEnemy(SaveEliteEx saved)
    {
        if (Utils.Table.Load<DRWaves>(saved.waveId) is not { } wave || Utils.Table.Load<DREnemy>(saved.id) is not { } row)
            return;
        var place = GetPosition(WavesTable!.RadiusMin, WavesTable.RadiusMax, WavesTable.SpawnParam, enemy: true);
        if (Create(row, ActorType.EnemyEliteEx, place, Vector2.Zero, [], wave) is not { } elite)
            return;
        elite.SetHp(saved.hp);
        elite.DeadDrops.Clear(); // the saved ones hold all
        elite.DeadDrops.AddRange(saved.drops);
    }
}
