using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Platform.AnalyticsEvent;

namespace Gloamfield.Client.State;

// What the player does with gear and charms. The server's push has changed them by the time that a call returns.
public sealed partial class GlobalComponent
{
    public static GearLevels GearLevels => new(Utils.Table.LoadAll<DREquipUpgradeCfg>(), Utils.Table.LoadAll<DRItem>());

    /// <summary>Whether gear is below its top level and the player can pay for the next.</summary>
    public bool CanUpLevel(EquipModel piece) => GearLevels.CanRaise(piece.Table, piece.Level, GetOwned);

    /// <param name="use">The uid to put on, or empty.</param>
    /// <param name="unuse">The uid to take off; when empty, whatever is worn in the slot.</param>
    public async Task<bool> RpcUseEquip(string use, string unuse)
    {
        if (unuse == "" && !_EquipList.ContainsKey(use))
            return false;
        if (unuse == "" && GetWearPartEquipData((EquipPart)_EquipList[use].Table.Part) is { } worn && worn.uid != use)
            unuse = worn.uid;
        SetEquipEventType(EquipUpdateType.穿戴装备);
        return await Tell(C_SMsg.rpc_use_equip, new WearRequest(use, unuse));
    }

    /// <param name="auto">As many levels as can be paid.</param>
    public Task<InventoryEquip?> RpcUpLevelEquip(string uid, bool auto) => ChangePieces(
        C_SMsg.rpc_up_level_equip, [uid, $"{auto}"], EquipUpdateType.升级, SDKDefine.CR_EquipLevUp);

    public Task<InventoryEquip?> RpcDownLevelEquip(string uid) =>
        ChangePieces(C_SMsg.rpc_down_level_equip, uid, EquipUpdateType.降级, SDKDefine.CR_EquipDownLv);

    public Task<InventoryEquip?> RpcDownGradeEquip(string uid) =>
        ChangePieces(C_SMsg.rpc_down_grade_equip, uid, EquipUpdateType.降品, SDKDefine.CR_EquipDownQa);

    /// <summary>Whatever else lies in these slots is taken off by the same call.</summary>
    /// <param name="list">Uid to slot; slot 0 takes a charm off.</param>
    public Task<bool> RpcUseAccessory(Dictionary<string, int> list)
    {
        var slots = new Dictionary<string, int>(list);
        foreach (var charm in GetAllAccessoryEquipList().Where(charm => list.ContainsValue(charm.EquipIndex)))
            slots.TryAdd(charm.uid, 0);
        SetEquipEventType(EquipUpdateType.穿戴装备);
        return Tell(C_SMsg.rpc_use_accessory, slots);
    }

    /// <param name="uids">The main piece, then each material; a prop goes by its item id.</param>
    public async Task<RetOnekeyMergeEquip?> RpcMergeEquip(string[] uids)
    {
        EquipReturnItem.Clear();
        return NoteReturned(await ChangePieces(
            C_SMsg.rpc_merge_equip, uids, EquipUpdateType.合成, SDKDefine.CR_EquipCompose));
    }

    public Task<InventoryEquip?> RpcMergeAccessory(string[] uids) =>
        ChangePieces(C_SMsg.rpc_merge_accessory, uids, EquipUpdateType.合成, SDKDefine.CR_AccCompose);

    /// <summary>One round of merging all at one click.</summary>
    /// <param name="type"><see cref="Merges.AllGear"/> or <see cref="Merges.AllCharms"/>.</param>
    private async Task<RetOnekeyMergeEquip?> StartSynEquip(int type) =>
        NoteReturned(await ChangePieces(C_SMsg.rpc_onekey_merge_equip, type, EquipUpdateType.合成, reason: null));

    private async Task<T?> ChangePieces<TRequest, T>(Call<TRequest, T> call, TRequest request, EquipUpdateType kind, string? reason)
        where T : class
    {
        SetEquipEventType(kind);
        if (reason != null)
            SDKDefine.SetReason(reason);
        var reply = await Ask(call, request);
        RefreshWalle();
        return reply;
    }

    private RetOnekeyMergeEquip? NoteReturned(RetOnekeyMergeEquip? reply)
    {
        foreach (var (key, count) in reply?.ChangeWallets ?? [])
        {
            if (count > 0 && int.TryParse(key, out var item))
                EquipReturnItem[item] = int.CreateSaturating(EquipReturnItem.GetValueOrDefault(item) + count);
        }

        return reply;
    }
}
