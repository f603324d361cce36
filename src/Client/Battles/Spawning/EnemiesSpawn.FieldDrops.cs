namespace Gloamfield.Client.Battles.Spawning;

// What lies on the field without anybody having dropped it: crates and gems at the start, and what grows in each wave.
public sealed partial class EnemiesSpawn
{
    private const float EdgeBand = 4; // how deep along the edges of closed arenas

    private readonly List<NatureDropInfo> _natureDrops = [];
    private readonly Queue<SpawnDropInfo> _waitingDrops = new();
    private int _curNatureItemAmount;

    /// <summary>Items of the row above the start that are still to be laid.</summary>
    public IEnumerable<int> ChestsToLay => _waitingDrops.Where(static drop => drop.Place != null).Select(static drop => drop.ItemID);

    /// <summary>Lays a row of chests and crates above the start.</summary>
    public void InitLevelBox(List<int> itemIds)
    {
        for (var i = 0; i < itemIds.Count; i++)
            _waitingDrops.Enqueue(
                new SpawnDropInfo { ItemID = itemIds[i], Place = _bornPos + new Vector2(i - (itemIds.Count - 1) / 2f, 2) });
    }

    /// <param name="gems">Item, number, least and greatest distance.</param>
    public void InitLevelExpGem(List<int> gems)
    {
        if (gems.Count == 0)
            return;
        if (gems.Count < 4)
        {
            Utils.Debugger.LogError($"{gems.Count}  参数错误! (InitialExp is not item, count, nearest, farthest)");
            return;
        }

        for (var i = 0; i < gems[1]; i++)
            _waitingDrops.Enqueue(new SpawnDropInfo { ItemID = gems[0], Mindis = gems[2], Maxdis = gems[3] });
    }

    /// <summary>One of the things that the entries share the room for is gone.</summary>
    public void SubNatureItemAmount() => _curNatureItemAmount = Math.Max(0, _curNatureItemAmount - 1);

    private void InitNatureDrops(DRWaves row)
    {
        _natureDrops.Clear();
        foreach (var text in row.NatureDrops)
        {
            var entry = new NatureDropInfo(text);
            if (!Level.DisableDropItem.Contains(entry.DropID))
                _natureDrops.Add(entry);
        }
    }

    private void NatureDropData(float seconds)
    {
        foreach (var entry in _natureDrops)
        {
            if (entry.MaxAmount > 0 && (entry.IsShared ? _curNatureItemAmount : entry.CurAmount) >= entry.MaxAmount)
                continue;
            entry.CurTime += seconds;
            if (entry.Interval <= 0 || entry.CurTime < entry.Interval)
                continue;
            entry.CurTime = 0;
            if (entry.IsShared)
                _curNatureItemAmount++;
            else
                entry.CurAmount++;
            _waitingDrops.Enqueue(
                new SpawnDropInfo { DropID = entry.DropID, Mindis = entry.Mindis, Maxdis = entry.Maxdis, IsShared = entry.IsShared });
        }
    }

    /// <summary>Lays out one thing in each step, once somebody can be pointed to it.</summary>
    private void SpawnDrop()
    {
        var battle = Battle.Instance;
        if (!battle.UIReadyOK || !battle.CheckHeroVaild || !_waitingDrops.TryDequeue(out var drop))
            return;
        var place = drop.Place ?? GetPosition(drop.Mindis, drop.Maxdis, EdgeBand, enemy: false);
        var type = drop.IsShared ? BattleDropType.AutoSpawnNature : BattleDropType.AutoSpawn;
        if (drop.DropID > 0)
            battle.RollDrop(drop.DropID, place, type);
        else
            battle.DropItem(drop.ItemID, place, type);
    }

    /// <summary>Something to lay out: a roll, or one item.</summary>
    private readonly record struct SpawnDropInfo
    {
        public int DropID { get; init; }
        public int ItemID { get; init; }

        /// <summary>Random, between the two distances, unless given.</summary>
        public Vector2? Place { get; init; }

        public float Mindis { get; init; }
        public float Maxdis { get; init; }
        public bool IsShared { get; init; }
    }

    /// <summary>Something that grows again and again in a wave.</summary>
    private sealed class NatureDropInfo
    {
        /// <param name="text">Least and greatest distance, milliseconds, greatest number, drop, shared or not.</param>
        public NatureDropInfo(string text)
        {
            var parts = Array.ConvertAll(text[1..^1].Split(','), static part => float.Parse(part));
            (Mindis, Maxdis, Interval) = (parts[0], parts[1], parts[2] / 1000);
            (MaxAmount, DropID, IsShared) = ((int)parts[3], (int)parts[4], parts[5] != 0);
        }

        public float Mindis { get; }

        public float Maxdis { get; }

        public float Interval { get; }

        /// <summary>0 for no end.</summary>
        public int MaxAmount { get; }

        public int DropID { get; }

        /// <summary>Counts with all other shared ones, as long as its things lie on the field.</summary>
        public bool IsShared { get; }

        public float CurTime { get; set; }

        public int CurAmount { get; set; }
    }
}
