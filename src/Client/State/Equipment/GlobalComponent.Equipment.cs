using Gloamfield.Shared.Schema;
using Google.Protobuf;

namespace Gloamfield.Client.State;

// The gear and charms that the player owns. They are read at login, and from then on change only by the server's word.
public sealed partial class GlobalComponent
{
    private const int InventoryTries = 3;

    private readonly OrderedDictionary<string, EquipModel> _EquipList = [];
    private readonly OrderedDictionary<string, AccessoryModel> _AccessoryList = [];
    private bool _isInventoryWhole; // when it was last read

    /// <summary>This gear has come, changed or gone, by uid; null when anything may have.</summary>
    public static event Action<Dictionary<string, EquipModel>?>? _EquipListUpdate;

    /// <summary>The same for charms.</summary>
    public static event Action<Dictionary<string, AccessoryModel>?>? _AccessoryListUpdate;

    public List<EquipModel> EquipList => GetServerEquipList();

    public List<AccessoryModel> AccessoryList => GetServerAccessoryList();

    public List<EquipModel> GetServerEquipList() => [.. _EquipList.Values];

    public List<AccessoryModel> GetServerAccessoryList() => [.. _AccessoryList.Values];

    public List<EquipModel> GetWearAllEquipData() => [.. _EquipList.Values.Where(static piece => piece.IsEquip)];

    public List<EquipModel> GetNoWearAllEquipData() => [.. _EquipList.Values.Where(static piece => !piece.IsEquip)];

    public List<EquipModel> GetAllPartEquipData(EquipPart part) => [.. _EquipList.Values.Where(piece => piece.Table.Part == (int)part)];

    /// <summary>What the player wears in a slot.</summary>
    public EquipModel? GetWearPartEquipData(EquipPart part) =>
        _EquipList.Values.LastOrDefault(piece => piece.IsEquip && piece.Table.Part == (int)part);

    /// <summary>The charms that are worn.</summary>
    public List<AccessoryModel> GetAllAccessoryEquipList() => [.. _AccessoryList.Values.Where(static charm => charm.IsEquip)];

    /// <param name="slot">From 1.</param>
    public AccessoryModel? GetWearAccessory(int slot) => _AccessoryList.Values.FirstOrDefault(charm => charm.EquipIndex == slot);

    /// <summary>The charms that may go into an empty slot of a type: no family is worn twice.</summary>
    public List<AccessoryModel> GetAccessoryEquipList(int type) => CharmsFor(type, leaving: null);

    /// <summary>The charms that may take the place of a worn one, and that one itself.</summary>
    public List<AccessoryModel> GetAccessoryReplaceList(AccessoryModel model) => CharmsFor(model.Table.Type, leaving: model);

    /// <summary>The worn charm that improves a weapon, if any.</summary>
    public AccessoryModel? GetWeaponAccessory(int id) =>
        GetAllAccessoryEquipList().Find(charm => charm.Table.Quality >= (int)Quality.Purple && charm.Table.WeaponID.Contains(id));

    /// <summary>Tells the screens that any gear, or any charm, may have changed.</summary>
    public void UpdateEquipAndAccList(TableType type)
    {
        if (type == TableType.Equip)
            _EquipListUpdate?.Invoke(null);
        else if (type == TableType.Accessory)
            _AccessoryListUpdate?.Invoke(null);
    }

    /// <summary>Lays a piece into the bag unannounced. The server does not know it, so it is gone at the next reading.</summary>
    public void AddEquip(DREquipment table) => Keep(new EquipModel(table), isGone: false);

    /// <summary>Takes a piece out of the bag in the same way.</summary>
    public void DelEquip(EquipModel model)
    {
        if (_EquipList.GetValueOrDefault(model.uid) == model)
            Forget(model.uid);
        else
            Utils.Debugger.LogError("数据异常 (the piece to take away is not in the bag)");
    }

    /// <summary>The server says which pieces have come, changed or gone. One that can't be read is logged and the rest goes on.</summary>
    public void updateEquip(string content)
    {
        Utils.Debugger.Log("updateEquip->content: " + content);
        var (gear, charms) = (new Dictionary<string, EquipModel>(), new Dictionary<string, AccessoryModel>());
        foreach (var record in PushedTexts(content))
        {
            if (ReadPiece(record) is not var (piece, isGone))
                continue;
            if (!isGone && !_EquipList.ContainsKey(piece.uid) && !_AccessoryList.ContainsKey(piece.uid))
                AnalyticsEvent.SetEquipEventType(AnalyticsEvent.EquipUpdateType.获得装备);
            Keep(piece, isGone);
            if (piece is AccessoryModel charm)
                MDEvent_holyRelic(charms[charm.uid] = charm);
            else
                ReportGear(gear[piece.uid] = (EquipModel)piece);
        }

        AnalyticsEvent.ClearEquipEventType();
        if (gear.Count > 0)
            AnnounceGear(gear);
        if (charms.Count > 0)
            AnnounceCharms(charms);
    }

    [InitialRequest(1)]
    private async Task InitInventoryEquip()
    {
        _isInventoryWhole = false;
        for (var tries = 0; !_isInventoryWhole && tries < InventoryTries; tries++)
            _isInventoryWhole = await InventoryEquipStorageRead();
        if (!IsInitGame)
            return;
        AnnounceGear(null);
        AnnounceCharms(null);
    }

    /// <summary>What was known stays until the whole list has come, so the hero is never without his gear.</summary>
    private async Task<bool> InventoryEquipStorageRead()
    {
        var unlisted = _EquipList.Keys.Concat(_AccessoryList.Keys).ToHashSet();
        var isWhole = await ReadCollection(nameof(InventoryEquip), (_, json) =>
        {
            if (ReadPiece(json) is not var (piece, isGone))
                return;
            unlisted.Remove(piece.uid);
            Keep(piece, isGone);
        });
        if (!isWhole)
            return false;

        foreach (var uid in unlisted)
            Forget(uid);
        Utils.Debugger.Log($"Ret InventoryEquipStorageRead:{string.Join(' ', _EquipList.Keys)}");
        return true;
    }

    private static (PieceModel Piece, bool IsGone)? ReadPiece(string json)
    {
        try
        {
            var save = JsonParser.Default.Parse<InventoryEquip>(json);
            if (ItemIds.IsAccessory(save.Cid) && Utils.Table.Load<DRAccessory>(save.Cid) is { } charm)
                return (new AccessoryModel(charm, save), save.Lvl == 0);
            if (Utils.Table.Load<DREquipment>(save.Cid) is { } gear)
                return (new EquipModel(gear, save), save.Lvl == 0);
            Utils.Debugger.LogError($"The piece {json} is in no table");
        }
        catch (IOException fault)
        {
            Utils.Debugger.LogError($"The piece {json} can't be read", fault);
        }

        return null;
    }

    private void Keep(PieceModel piece, bool isGone)
    {
        if (isGone)
            Forget(piece.uid);
        else if (piece is AccessoryModel charm)
            _AccessoryList[piece.uid] = charm;
        else
            _EquipList[piece.uid] = (EquipModel)piece;
    }

    private void Forget(string uid)
    {
        _EquipList.Remove(uid);
        _AccessoryList.Remove(uid);
    }

    private void ReportGear(EquipModel piece)
    {
        MDEvent_Equipment(piece);
        Milestone_NewUserEquipment(piece);
    }

    private void AnnounceGear(Dictionary<string, EquipModel>? changed)
    {
        heroModel.EquipUpdate();
        CheckOpenFunc(OpenFuncCondition.GetEquipment);
        RedDotManage.Instance.UpdateRedHot(RedDotType.EquipSyn);
        if (!gameData.IsAutoSyn)
            _EquipListUpdate?.Invoke(changed);
    }

    private void AnnounceCharms(Dictionary<string, AccessoryModel>? changed)
    {
        heroModel.AccessoryUpdate();
        CheckOpenFunc(OpenFuncCondition.GetAccessory);
        RedDotManage.Instance.UpdateRedHot(RedDotType.AccessorySyn);
        RedDotManage.Instance.UpdateRedHot(RedDotType.AccReplaceAndEquip);
        if (!gameData.IsAutoSyn)
            _AccessoryListUpdate?.Invoke(changed);
    }

    private List<AccessoryModel> CharmsFor(int type, AccessoryModel? leaving)
    {
        var ofType = AccessoryList.FindAll(charm => charm.Table.Type == type);
        var taken = ofType.Where(charm => charm.IsEquip && charm.uid != leaving?.uid).Select(static charm => charm.Table.Group).ToHashSet();
        return ofType.FindAll(charm => !taken.Contains(charm.Table.Group));
    }
}
