namespace Gloamfield.Client.Battles.Spawning;

/// <summary>
/// Keeps the clock of the fight and brings what the level's waves hold: monsters, elites, bosses and what grows on the field.
/// This file has the clock; waves, places, bosses, field drops and the way back into a saved battle have their own.
/// </summary>
public sealed partial class EnemiesSpawn : GameComponent
{
    /// <summary>No wave brings anybody; the clock goes on.</summary>
    public bool Stop;

    private float _timer;
    private MapType _mapType = MapType.Unkonw;
    private Vector2 _bornPos;

    /// <summary>Whole seconds of fighting.</summary>
    public int fightTime { get; private set; }

    /// <summary>Enemies that are alive or on their way.</summary>
    public int EnemyAmout { get; set; }

    /// <summary>Common enemies since the beginning.</summary>
    public int TotleNormalEnemyCount { get; private set; }

    private static DRLevel Level => Battle.Instance.Level;

    public void InitData()
    {
        _mapType = Battle.Instance.MapType;
        _bornPos = Battle.Instance.bornPosition;
    }

    public void SpawnUpdate(float seconds)
    {
        if (_mapType == MapType.Unkonw)
            return;
        if (_allWaveClear && _waitingNormal.Count == 0 && _waitingBosses.Count == 0)
            AllCreateOver = true;

        seconds *= Battle.Instance.fightTimeSpeed;
        if (!BossFighting)
            UpdateClock(seconds);
        if (WavesTable != null)
            UpdateWave(seconds);
        if (_savedElites.TryDequeue(out var elite))
            SpawnSaveEnemy(elite);
    }

    /// <summary>An enemy is gone, however it went.</summary>
    public void EnemyDead()
    {
        EnemyAmout = Math.Max(0, EnemyAmout - 1);
        Battle.Instance.OnEnemyAmountUpdateEvent?.Invoke(EnemyAmout);
    }

    private void UpdateClock(float seconds)
    {
        _timer += seconds;
        CheckWaves();
        if (_timer < 1)
            return;
        _timer -= 1;
        fightTime++;
        EventAlerts();
        if (fightTime < _nextWaveTime)
            return;
        Wave++;
        _isWaveSetUp = false;
        CheckWaves();
    }
}
