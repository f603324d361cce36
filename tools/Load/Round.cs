using Gloamfield.Client.Net;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Schema;
using static Gloamfield.Shared.Schema.Protocol.CallNames;

namespace Gloamfield.Load;

/// <summary>What a player does between two battles, one call at a time: he fights, draws, buys, merges and looks at what is new.</summary>
internal sealed class Round(GameClient client, GameSession session)
{
    private const int BarnChest = 401;
    private const int GoldRow = 202;
    private const int Steps = 10;

    private int _step;
    private string _seed = "";

    /// <summary>He gets what he will spend and a bag of some size, and begins anywhere in the round.</summary>
    public async Task PrepareAsync()
    {
        await client.CallAsync(session, rpc_add_money, $$"""{"{{ItemIds.Diamonds}}":50000,"{{ItemIds.Energy}}":500}""");
        await client.CallAsync(session, rpc_add_equip, """{"310106":20}""");
        for (var steps = Random.Shared.Next(Steps); steps > 0; steps--)
            await NextAsync();
    }

    /// <summary>A refusal ends the measurement: it would be cheaper than the call.</summary>
    public async Task NextAsync()
    {
        var (name, payload) = (_step++ % Steps) switch
        {
            0 => ((string)RpcLevelStart, (object)1),
            1 => (rpc_level_cheating, _seed),
            2 => (RpcLevelSettle, new ArgLevelSettle
            {
                Seed = _seed, LevelNow = 1, Victory = true, LevelKill = 2000, LevelLast = 400, DropItem = { [ItemIds.Gold] = 2000 },
            }),
            3 => (rpc_server_info, "google"),
            4 => (rpc_get_task_info, ""),
            5 or 6 => (rpc_shop_normal_gacha, new ReqNormalGacha { ShopId = BarnChest }),
            7 => (rpc_onekey_merge_equip, Merges.AllGear),
            8 => (rpc_shop_daily_gold, GoldRow),
            _ => (RpcLevelInfo, ""),
        };
        var reply = await client.CallAsync(session, name, payload.ToString()!);
        if (name == RpcLevelStart)
            _seed = LevelRevive.Parser.ParseJson(reply).Seed;
    }
}
