using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Battles.Turntable;

/// <summary>A chest of weapons: levels for what the hero has, evolutions before all else, and a handful of gold.</summary>
public sealed class WeaponDraw : TurntableDraw
{
    private const int FewPrizes = 3; // at most, when an evolution is among them or little is left to win
    private const int MostByFilm = 2;
    private const int GoldStep = 10;

    private readonly Battle _battle;

    public WeaponDraw(Battle battle, List<WeaponTurntablePool> pools)
    {
        _battle = battle;
        var all = pools.ConvertAll(static pool => new Prize(pool.WeaponID, pool.Amount, pool.super));
        var ring = all.FindAll(static prize => prize.IsEvolution);
        while (ring.Count < Slots)
            ring.Add(Utils.RandomList(all));
        Ring = Shuffled(ring);
        CaleRewardAmount(all);
    }

    /// <summary>Prizes that a film would add.</summary>
    public int adAddCount { get; private set; }

    public override bool GrowsByFilm => adAddCount > 0;

    /// <summary>Gold that comes with the prizes, once they are drawn.</summary>
    public int CurGold { get; private set; }

    /// <summary>The item that stands for a prize which is no weapon.</summary>
    public static DRItem? FillerOf(Prize prize) => (WeaponType)prize.Id switch
    {
        WeaponType.Gold => Utils.Table.Load<DRItem>(Const.MarqueeGold),
        WeaponType.Drumstick => Utils.Table.Load<DRItem>(Const.MarqueePotion),
        _ => null,
    };

    /// <summary>Draws the gold that lies in such a chest.</summary>
    public static int GoldIn(Battle battle)
    {
        if (battle.levelType is not (LevelType.Normal or LevelType.DailyChallenge) || battle.Level.RandomGold.Length == 0)
            return 0;
        var bounds = EntryText.Read(battle.Level.RandomGold, ',');
        return GoldStep * Utils.RandomInt(bounds[0], bounds[1]);
    }

    public override void AddFilmPrizes() => (RewardCount, adAddCount) = (Math.Min(RewardCount + adAddCount, MostPrizes), 0);

    public override void Spin()
    {
        CurGold = GoldIn(_battle);
        base.Spin();
    }

    /// <summary>Gives the hero all that was won.</summary>
    public void Grant()
    {
        if (indexList.Count != RewardCount)
            Utils.Debugger.LogWarning($"当前为{RewardCount}类型奖励数量{indexList.Count}，异常 (fewer prizes could be won than were promised)");
        var fillerGold = Won.Where(static prize => prize.Id == (int)WeaponType.Gold).Sum(static prize => FillerOf(prize)!.Value);
        _battle.GetTurntableResults([.. Won.Select(static prize => prize.Id)]);
        _battle.AddGold(CurGold + fillerGold);
    }

    protected override IEnumerable<int> OrderOfLuck() => base.OrderOfLuck().OrderByDescending(slot => Ring[slot].IsEvolution);

    protected override bool MayWin(Prize prize) => Won.Count(won => won.Id == prize.Id) < prize.Amount;

    /// <summary>The more films the player has watched here, the better the odds.</summary>
    private void CaleRewardAmount(List<Prize> all)
    {
        var room = all.Sum(static prize => prize.Amount);
        var odds = Utils.Game.GetRollAdLvTable(out _);
        if (odds == null || room < FewPrizes)
        {
            RewardCount = 1;
            return;
        }

        var most = room >= MostPrizes && !all.Exists(static prize => prize.IsEvolution) ? MostPrizes : FewPrizes;
        RewardCount = Math.Min(Utils.RandomWeight(odds.RollRate) + 1, most);
        if (all.Exists(static prize => FillerOf(prize) == null))
            adAddCount = Math.Min(most - RewardCount, MostByFilm);
    }
}
