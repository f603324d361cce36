/*
 * Turns the level's wave rows into enemies on the field. The clock calls CheckWaves, which begins
 * a wave once and splits its row into groups. In each step UpdateWave lets the groups request
 * enemies: common ones go to one queue, or first to a list if they are delayed, and elites and
 * bosses go to another. Both queues are emptied a few at a time through Spawn and Create. A boss
 * fight stops the common groups and their queue, and the waves before and after share these
 * queues, so the order of steps matters.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Spawning;

// Who comes in a wave, when, and how many.
public sealed partial class EnemiesSpawn
{
    private const int MostPerStep = 5; // of each queue, so that a large batch does not all come at once
    private const float FirstBatchAfter = 1;

    private readonly List<RefreshInfo> _groups = [];
    private readonly List<SpawnInfo> _delayed = [];
    private readonly Queue<SpawnInfo> _waitingNormal = new();
    private readonly Queue<SpawnInfo> _waitingBosses = new(); // and elites
    private int _nextWaveTime;
    private bool _isWaveSetUp;
    /// <summary>
    /// Set from the last wave on; SpawnUpdate then waits for both queues to run empty before it
    /// sets AllCreateOver.
    /// </summary>
    private bool _allWaveClear;

    /// <summary>The place of the current wave in the level's list.</summary>
    public int Wave { get; private set; }

    /// <summary>None until the first wave has begun.</summary>
    public DRWaves? WavesTable { get; private set; }

    /// <summary>The last wave has begun and all its elites and bosses are on the field.</summary>
    public bool AllCreateOver { get; private set; }

    /// <summary>One enemy outside the waves.</summary>
    public void SpawnEnemy(int enemyId)
    {
        // Before the first wave there is no row to take the ring's radii from, so nothing comes.
        if (WavesTable is not { } wave || Utils.Table.Load<DREnemy>(enemyId) is not { } row)
            return;
        var place = GetPosition(wave.RadiusMin, wave.RadiusMax, wave.SpawnParam, enemy: true);
        // Goes past the queues, so neither Stop nor a boss fight holds it back.
        Create(row, (ActorType)row.EnemyCategory, place, Vector2.Zero, []);
    }

    public void GM_AddEnemy(int enemyId, int count)
    {
        for (; count > 0; count--)
            SpawnEnemy(enemyId);
    }

    /// <summary>Puts another wave in the place of the current one.</summary>
    public void GM_AddWave(int waveId)
    {
        // Wave and the time of the next one stay as they were, so the level's next wave replaces
        // this one on schedule.
        if (Utils.Table.Load<DRWaves>(waveId) is { } row)
            BeginWave(row, save: true);
    }

    private void CheckWaves()
    {
        if (_isWaveSetUp)
            return;
        // Set before anything can fail, so that a missing wave is logged once and not in each
        // step.
        _isWaveSetUp = true;
        SetNextWaveTime();
        if (Wave >= Level.EnemyWaves.Count)
        {
            if (Wave < Level.WavesTime.Count)
                Utils.Debugger.LogError($"波次怪物不匹配 {Wave} - {Level.EnemyWaves.Count} (the level has no such wave)");
            return; // the wave before goes on
        }

        if (WaveRow(Wave) is { } row)
            BeginOwnWave(row, save: Wave == 0 || row.BOSSGroup.Count == 0); // a boss's walls rise in the wave before: from there it goes on
        else
            Utils.Debugger.LogError($"there is no wave {Level.EnemyWaves[Wave]}");
    }

    /// <summary>
    /// Works in whole seconds of fightTime. With times 0, 30, 60, wave 0 ends at 30, and wave 2 is
    /// the last and gets int.MaxValue, which the clock does not reach. A next time of 0 or less
    /// also keeps the wave going, but does not mark it as the last.
    /// </summary>
    private void SetNextWaveTime()
    {
        _allWaveClear = Wave + 1 >= Level.WavesTime.Count;
        _nextWaveTime = _allWaveClear || Level.WavesTime[Wave + 1] <= 0 ? int.MaxValue : Level.WavesTime[Wave + 1];
    }

    /// <summary>One of the level's own, which the server hears of.</summary>
    private void BeginOwnWave(DRWaves row, bool save)
    {
        Battle.Instance.GBattle.EnemyWave = row.Id;
        BeginWave(row, save);
    }

    /// <summary>
    /// Common enemies still waiting are dropped with the old wave. Elites and bosses in their queue
    /// stay and come in the new one, placed by its row.
    /// </summary>
    private void BeginWave(DRWaves row, bool save)
    {
        Utils.Debugger.Log($"第{Wave}波怪物 (the wave begins)");
        WavesTable = row;
        _waitingNormal.Clear();
        _delayed.Clear();
        _wasAlerted = false;
        _isFieldSwept = false;
        InitGroups(row);
        InitNatureDrops(row);
        if (row.FarCam)
            CameraFar();
        if (save)
            ClientEntry.Global.SaveNewWave();
    }

    /// <summary>
    /// A common group reads as enemy, milliseconds, amount, batches, start, target: 101, 5000, 3,
    /// 0, 1, 2 brings three of 101 every 5 seconds from Up towards Down while there is room. Its
    /// CurTime starts at 4, so the first batch comes after 1 second; an interval under 1 second
    /// starts at 0 and waits in full.
    /// </summary>
    private void InitGroups(DRWaves row)
    {
        _groups.Clear();
        for (var i = 0; i < row.NormalEnemyGroup.Count; i++)
        {
            var group = EntryText.ReadBracketed(row.NormalEnemyGroup[i]);
            var interval = group[1] / 1000f;
            _groups.Add(new RefreshInfo(ActorType.EnemyNormal, group[0], group[2], Allowed(row.NormalEnemyDrops))
            {
                Interval = interval,
                CurTime = MathF.Max(0, interval - FirstBatchAfter),
                CountLimit = group[3],
                StartDir = (SpawnDirection)group[4],
                TargetDir = (SpawnDirection)group[5],
                DelayTime = i < row.DelaySpawn.Count ? row.DelaySpawn[i] : 0,
            });
        }

        foreach (var text in row.EliteEnemyGroup)
        {
            var group = EntryText.ReadBracketed(text);
            // The enemy's own row decides this, not the group.
            var isSaved = Utils.Table.Load<DREnemy>(group[0])?.EnemyCategory == (int)ActorType.EnemyEliteEx;
            var type = isSaved ? ActorType.EnemyEliteEx : ActorType.EnemyElite;
            _groups.Add(new RefreshInfo(type, group[0], group[1], Allowed(row.EliteEnemyDrops)) { StartDir = (SpawnDirection)group[2] });
        }

        if (row.BOSSGroup.Count == 0)
            return;
        // LoadSaveData sets the saved index after it has begun its wave, so it waits here for the
        // next wave with bosses. It counts once, and an index out of range falls back to a random
        // choice.
        var chosen = _saveBossIndex >= 0 && _saveBossIndex < row.BOSSGroup.Count ? _saveBossIndex : Utils.RandomInt(0, row.BOSSGroup.Count);
        _saveBossIndex = -1;
        var boss = EntryText.ReadBracketed(row.BOSSGroup[chosen]);
        _groups.Add(new RefreshInfo(ActorType.EnemyBoss, boss[0], boss[1], Allowed(row.BOSSDrops)) { BossIndex = chosen });
    }

    /// <summary>
    /// FindAll builds a new list, so the table's row keeps its drops.
    /// </summary>
    private static List<int> Allowed(List<int> drops) => drops.FindAll(static drop => !Level.DisableDropItem.Contains(drop));

    /// <summary>
    /// Without a valid hero the groups still run and their requests pile up in the queues.
    /// BossFighting is read after the creation, so a boss who arrives in this step already stops
    /// the field drops.
    /// </summary>
    private void UpdateWave(float seconds)
    {
        if (!Stop)
        {
            UpdateGroups(seconds);
            if (Battle.Instance.CheckHeroVaild)
                CreateWaiting();
        }

        if (BossFighting)
            return;
        NatureDropData(seconds);
        SpawnDrop();
    }

    private void UpdateGroups(float seconds)
    {
        // Stepping i back after a removal keeps the group that moves up from being skipped.
        for (var i = 0; i < _groups.Count; i++)
        {
            var group = _groups[i];
            if (group.Type != ActorType.EnemyNormal)
            {
                Request(group, group.Amount);
                _groups.RemoveAt(i--); // elites and bosses come once
            }
            else if (!BossFighting && IsDue(group, seconds, out var amount))
            {
                Request(group, amount);
                if (group.CountLimit > 0 && ++group.CurCount >= group.CountLimit)
                    _groups.RemoveAt(i--);
            }
        }
    }

    /// <summary>
    /// Only a CountLimit of 0 heeds the field's limit: with EnemyMax 50 and 47 present, a batch of
    /// 5 shrinks to 3. On a full field the group's time stands still. An interval of 0 or less is
    /// never due.
    /// </summary>
    private bool IsDue(RefreshInfo group, float seconds, out int amount)
    {
        var room = group.CountLimit == 0 ? WavesTable!.EnemyMax - EnemyAmout : int.MaxValue;
        amount = Math.Min(group.Amount, room);
        if (room < 1)
            return false;
        group.CurTime += seconds;
        if (group.Interval <= 0 || group.CurTime < group.Interval)
            return false;
        group.CurTime = 0;
        return true;
    }

    /// <summary>
    /// The delay is measured on Stage.Clock, not on the seconds that fightTimeSpeed scales.
    /// </summary>
    private void Request(RefreshInfo group, int amount)
    {
        for (; amount > 0; amount--)
        {
            if (group.Type != ActorType.EnemyNormal)
                _waitingBosses.Enqueue(new SpawnInfo(group, 0));
            else if (group.DelayTime > 0)
                _delayed.Add(new SpawnInfo(group, Stage.Clock.GameTime + group.DelayTime));
            else
                _waitingNormal.Enqueue(new SpawnInfo(group, 0));
        }
    }

    private void CreateWaiting()
    {
        if (!BossFighting)
        {
            TakeDelayed();
            for (var i = 0; i < MostPerStep && _waitingNormal.TryDequeue(out var next); i++)
                Spawn(next.Group);
        }

        // BossFighting is read anew for each entry because Spawn may set it. Elites ahead of the
        // boss still come; those behind him are taken out and lost.
        for (var i = 0; i < MostPerStep && _waitingBosses.TryDequeue(out var next); i++)
        {
            var isBoss = next.Group.Type == ActorType.EnemyBoss;
            if (BossFighting && !isBoss)
                continue; // a boss fights alone
            Spawn(next.Group);
            // The second one does not sweep the field again, since _isFieldSwept is already set.
            if (isBoss && Battle.Instance.doubleBoss)
                Spawn(next.Group);
        }
    }

    /// <summary>
    /// Moves the due ones over and closes the gaps in place, keeping the order: if the first of
    /// three is due, the others move to 0 and 1 and the tail is cut. They still count towards
    /// MostPerStep.
    /// </summary>
    private void TakeDelayed()
    {
        var kept = 0;
        for (var i = 0; i < _delayed.Count; i++)
        {
            var next = _delayed[i];
            if (next.DueAt <= Stage.Clock.GameTime)
                _waitingNormal.Enqueue(next);
            else
                _delayed[kept++] = next;
        }

        _delayed.RemoveRange(kept, _delayed.Count - kept);
    }

    private void Spawn(RefreshInfo group)
    {
        if (Utils.Table.Load<DREnemy>(group.ID) is not { } row)
            return;
        Vector2 place;
        var moveDir = Vector2.Zero;
        // ArriveBoss sweeps the field, so it has to run before Create puts the boss there.
        if (group.Type == ActorType.EnemyBoss)
            place = ArriveBoss(row, group.BossIndex);
        else
            place = GetEnemyStartPosition(group, out moveDir);
        if (group.Type == ActorType.EnemyNormal)
            TotleNormalEnemyCount++;
        Create(row, group.Type, place, moveDir, group.Drops);
    }

    /// <summary>
    /// Gives null if the pool has no enemy for the model. Only a saved elite brings its own wave;
    /// all others take the current one.
    /// </summary>
    private Enemy? Create(DREnemy row, ActorType type, Vector2 place, Vector2 moveDir, List<int> drops, DRWaves? wave = null)
    {
        if (BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy) is not { } enemy)
        {
            // Takes back what ArriveBoss entered for a boss who now does not come.
            Battle.Instance.RemoveCreateBoss(row.Id);
            return null;
        }

        // EnemyDead counts it down again; IsDue measures the room by it.
        EnemyAmout++;
        // Enemies from a fixed side all start at one point, so without an offset in the row a
        // small scatter spreads them.
        var offset = row.BirthOffset.Count > 1
            ? new Vector2(row.BirthOffset[0], row.BirthOffset[1])
            : Utils.RandomCirclePos(ScatterAtStart, Vector2.Zero);
        enemy.SetPosition(place + offset);
        enemy.SetData(row, wave ?? WavesTable!, type, moveDir, drops);
        Battle.Instance.OnEnemyAmountUpdateEvent?.Invoke(EnemyAmout);
        return enemy;
    }
}
