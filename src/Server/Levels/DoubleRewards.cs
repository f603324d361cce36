using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>Pays a settled battle once more, for a video.</summary>
public sealed class DoubleRewards() : Handler<string, Nothing>(CallNames.RpcLevelADReward)
{
    public override Nothing Handle(Player player, string seed)
    {
        var run = Runs.Named(player, seed);
        var kind = (LevelType)player.Tables.Row<DRLevel>(run.Level).Type;
        Refuse.If(kind == LevelType.Challenge, err.NotAllowed);
        Refuse.Unless(run.Settled, err.PreNotFinish);
        Refuse.If(run.Doubled, err.AlreadyRecieved);
        if (kind == LevelType.Normal) // the daily levels are limited by their tries
            player.Videos.Use(nameof(DoubleRewards), TimesADay(player));

        run.Doubled = true;
        player.Goods.GrantQuietly(run.Rewards);
        player.Goods.Show(run.Rewards);
        return Nothing.Here;
    }

    /// <summary>The client still offers it when its count has just reached the limit.</summary>
    private static int TimesADay(Player player) =>
        player.Tables.Constant(player.Perks.NoAds ? ConstType.PowerLevelDoubleLimit : ConstType.LevelDoubleLimit) + 1;
}
