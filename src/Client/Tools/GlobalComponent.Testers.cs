using System.Globalization;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// What testers may ask of a server that was started for them. Each operation tells whether the server did it.
public sealed partial class GlobalComponent
{
    /// <param name="_count">Below 0 takes away.</param>
    public async Task<bool> GM_AddItem(int _id, int _count)
    {
        if (_id == 0 || _count == 0)
        {
            Stage.Log.Info("id or count is 0!");
            return false;
        }

        if (Utils.Table.Load<DRItem>(_id) == null)
            return false;
        return await ShowingWalletAtOnce(() => AskForGoods(C_SMsg.rpc_add_money, new() { [$"{_id}"] = _count }));
    }

    public Task<bool> GM_AddEquipment(int _id, int _count) => GM_AddAllEquipment(new() { [$"{_id}"] = _count });

    /// <param name="_datas">Id of gear or a charm to count.</param>
    public Task<bool> GM_AddAllEquipment(Dictionary<string, long> _datas) => AskForGoods(C_SMsg.rpc_add_equip, _datas);

    /// <summary>Lets the running battle be won sooner than anybody could.</summary>
    public Task<bool> GM_LevelPass() => Tell(C_SMsg.rpc_level_cheating, _LevelRevive.Seed);

    /// <summary>Every level can be chosen until the game restarts, and the server lets the player in.</summary>
    public async Task<bool> GM_OpenAllLevels() => OpenAllLevel = await Tell(C_SMsg.rpc_open_levels);

    /// <summary>Makes a limited offer now.</summary>
    public Task<bool> GM_AddLimitGiftBag(int id) => TellAndReadAgain(C_SMsg.rpc_gift_show, id);

    /// <summary>Takes away all gear and charms but one piece.</summary>
    public Task<bool> GM_DelAllEquip() => TellAndReadAgain(C_SMsg.rpc_del_equip, Nothing.Here);

    // Ready-made kits, for a debugger's hand

    /// <summary>Enough pieces to try merging, and one more kind if it is named.</summary>
    public Task<bool> TestAddEquip(int id, int count) => GM_AddAllEquipment(WithExtra(id, count, new()
    {
        ["310101"] = 4, ["310102"] = 2, ["310103"] = 2, ["310104"] = 7, ["320101"] = 6, ["360101"] = 5,
        ["420101"] = 5, ["420102"] = 5, ["420103"] = 5, ["420104"] = 5,
    }));

    /// <summary>Currencies, merging props and drawings, and one more item if it is named.</summary>
    public Task<bool> TestAddItems(int id, int count)
    {
        var goods = WithExtra(id, count, new()
        {
            [$"{Const.DiamondID}"] = 9999, [$"{Const.GoldID}"] = 999999, [$"{Const.EnergyID}"] = 30, [$"{Const.TalentCrystalID}"] = 30,
        });
        foreach (var item in Utils.Table.LoadAll<DRItem>())
        {
            if ((ItemType)item.Type is ItemType.EquipSyntheticProps or ItemType.EquipmentDrawing)
                goods[$"{item.Id}"] = item.Type == (int)ItemType.EquipmentDrawing ? 200 : 20;
        }

        return AskForGoods(C_SMsg.rpc_add_money, goods);
    }

    public Task<bool> TestAddWallet(UserWallet wallet) => AskForGoods(C_SMsg.rpc_add_money, new()
    {
        [$"{Const.DiamondID}"] = wallet.Gem, [$"{Const.GoldID}"] = wallet.Gold, [$"{Const.EnergyID}"] = wallet.Energe,
    });

    private static Dictionary<string, long> WithExtra(int id, int count, Dictionary<string, long> goods)
    {
        if (id > 0 && count > 0)
            goods[$"{id}"] = count;
        return goods;
    }

    private Task<bool> AskForGoods(Call<Dictionary<int, long>, Nothing> call, Dictionary<string, long> goods) =>
        Tell(call, goods.ToDictionary(static amount => int.Parse(amount.Key, CultureInfo.InvariantCulture), static amount => amount.Value));

    private async Task<bool> TellAndReadAgain<TRequest>(Call<TRequest, Nothing> call, TRequest request)
    {
        if (!await Tell(call, request))
            return false;
        await ReadAgain();
        return true;
    }
}
