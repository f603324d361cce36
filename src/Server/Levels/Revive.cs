using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Levels;

/// <summary>Lets a fallen hero fight on, for a video, coins or diamonds. Each revive of a battle makes the next one dearer.</summary>
public sealed class Revive() : Handler<int, LevelRevive>(CallNames.RpcLevelRevive)
{
    private const int ByVideo = 0;
    private const int ByCoins = 1;
    private const int ByDiamonds = 2;

    public override LevelRevive Handle(Player player, int payment)
    {
        var level = player.Tables.Row<DRLevel>(Runs.Open(player).Level);
        var terms = Revives.Of((Level.LevelType)level.Type, player.Tables.Constant);
        var revives = player.Get<LevelRevive>();
        var used = revives.ReviveAdvert + revives.ReviveCoin + revives.ReviveGem;
        Refuse.If(used >= terms.Limit, err.TimesMaxLimit);

        switch (payment)
        {
            case ByVideo:
                Refuse.If(++revives.ReviveToday > VideosADay(player), err.TimesMaxLimit);
                revives.ReviveAdvert++;
                break;
            case ByCoins:
                player.Goods.Take(ItemIds.ReviveCoin, terms.Coins(used));
                revives.ReviveCoin++;
                break;
            case ByDiamonds:
                player.Goods.Take(ItemIds.Diamonds, terms.Diamonds(used));
                revives.ReviveGem++;
                break;
            default:
                throw new CallRefused(err.BadInput);
        }

        return revives;
    }

    /// <summary>Getting up with a weapon on trial is a revive by video, too, and comes on top of the others.</summary>
    private static int VideosADay(Player player) => player.Tables.Constant(ConstType.ADRebornCountLimit)
        + player.Perks.Times(Perk.ADResurrectionCount) + player.Tables.Constant(ConstType.TrySWeapon_Limit);
}
