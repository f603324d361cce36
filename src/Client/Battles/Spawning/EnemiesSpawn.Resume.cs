namespace Gloamfield.Client.Battles.Spawning;

// How the waves go on in a battle that was left: from the beginning of the wave, or of the one before a boss.
public sealed partial class EnemiesSpawn
{
    public void LoadSaveData(SaveFightData saved)
    {
        Wave = Math.Clamp(saved.battleWave, 0, Level.EnemyWaves.Count - 1);
        if (Wave != saved.battleWave)
            Utils.Debugger.LogError($"存储数据出错 {saved.battleWave}  / {Level.EnemyWaves.Count} (the level has no such wave)");
        if (Wave > 0 && (saved.bossWave || WaveRow(Wave)?.BOSSGroup.Count > 0))
            Wave--; // its alert and its walls come first
        fightTime = Level.WavesTime[Wave];
        SetNextWaveTime();
        _isWaveSetUp = true;
        if (WaveRow(Wave) is { } row)
            BeginOwnWave(row, save: false);
        if (Level.EnemyWaves.Take(Wave).Any(static id => Utils.Table.Load<DRWaves>(id) is { FarCam: true }))
            CameraFar();

        _saveBossIndex = saved.BossIndex;
        foreach (var elite in saved.EnemyElites.Where(elite => elite.waveId != WavesTable?.Id)) // those of this wave come with it
            _savedElites.Enqueue(elite);
        InitLevelBox(saved.ClosedChests);
        if (Wave == 0)
            InitLevelExpGem(Level.InitialExp);
    }

    private static DRWaves? WaveRow(int wave) => Utils.Table.Load<DRWaves>(Level.EnemyWaves[wave]);
}
