using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// What the player owns in stacks: drawings, keys, coins, boxes.
public sealed partial class GlobalComponent
{
    private readonly Dictionary<int, ItemModel> _ItemList = [];

    /// <summary>These items have new counts.</summary>
    public static event Action<Dictionary<int, long>>? _ItemListUpdate;

    /// <summary>The keys of the shop's chests have changed.</summary>
    public static event Action? UpdateShopInfo;

    /// <summary>What the bag shows has changed.</summary>
    public event Action? EquipUIUpdateEvent;

    public List<ItemModel> ItemList => GetServerItemList();

    /// <summary>Says what the player needs no more of.</summary>
    public Keepsakes Keepsakes => field ??= new Keepsakes(
        () => PetInfo, () => RoleInfo, Utils.Table.LoadAll<DRPetGuise>(), Utils.Table.LoadAll<DRRole>(),
        GetOwned, Utils.Table.Load<DRItem>);

    /// <summary>The kinds that lie on the ground in a battle and end with it.</summary>
    public static bool BattleItem(ItemType type) => type is ItemType.GemExp or ItemType.HpBottle or ItemType.Magnet or ItemType.Bomb
        or ItemType.BoxItem or ItemType.BoxWeapon or ItemType.BoxGold or ItemType.BoxDiamond;

    public List<ItemModel> GetServerItemList() => [.. _ItemList.Values];

    /// <summary>How much the player has of an item or a currency.</summary>
    public long GetOwned(int itemId) => itemId switch
    {
        Const.GoldID => _Wallet.Gold,
        Const.DiamondID => _Wallet.Gem,
        Const.EnergyID => _Wallet.Energe,
        Const.FoodId => _Wallet.Food,
        _ => GetItemCount(itemId),
    };

    /// <summary>How many lie in a stack. Currencies are no stacks and give 0: for them ask <see cref="GetOwned"/>.</summary>
    public int GetItemCount(int itemId) => _ItemList.GetValueOrDefault(itemId)?.Count ?? 0;

    public long GetAllTypeItemCount(DRItem item) => GetOwned(item.Id);

    /// <summary>What gear is raised and merged with: drawings first.</summary>
    public List<ItemModel> GetEquipUpLevelItems() => [.. ItemsOf(ItemType.EquipmentDrawing), .. ItemsOf(ItemType.EquipSyntheticProps)];

    public List<ItemModel> GetOptionalItemBox() => [.. ItemsOf(ItemType.OptionalBox)];

    public void RefreshEquipUI() => EquipUIUpdateEvent?.Invoke();

    /// <summary>Opens a choose-one box.</summary>
    public async Task<bool> RpcUsingItem(ReqItemAction request)
    {
        if (!await Tell(C_SMsg.RpcUsingItem, request))
            return false;
        RefreshEquipUI();
        return true;
    }

    private IEnumerable<ItemModel> ItemsOf(ItemType type) =>
        _ItemList.Values.Where(item => item.Table?.Type == (int)type).OrderBy(static item => item.TableId);

    private void SetItems(Dictionary<int, long> totals)
    {
        foreach (var (id, total) in totals)
        {
            if (total == 0)
                _ItemList.Remove(id);
            else
                _ItemList[id] = new ItemModel(id, int.CreateSaturating(total));
        }
    }

    private static void AnnounceItems(Dictionary<int, long> totals)
    {
        if (totals.Count > 0)
            _ItemListUpdate?.Invoke(totals);
        if (totals.Keys.Any(static id => id is Const.GoldKeyID or Const.SliveryKeyID or Const.DiamondKeyID))
            UpdateShopInfo?.Invoke();
    }
}
