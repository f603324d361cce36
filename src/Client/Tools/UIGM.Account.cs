/*
 * Wires the account buttons of the panel to the testers' operations of GlobalComponent. A click
 * reads its fields with Read or ReadId, which give null for input that cannot be used, and only a
 * real value goes on. Most clicks end in Send, which runs the call and shows the tip only if it
 * returns true.
 */
namespace Gloamfield.Client.Tools;

// What changes the account. The tip comes when the server has done it; of a refusal the call itself tells.
public sealed partial class UIGM
{
    /// <summary>
    /// The tip in OnClickPlayerLevUp spells out this number, so the two must change together.
    /// </summary>
    private const int SpareExperience = 100;

    public TextInput goldInput = null!, diamondInput = null!, limitId = null!;
    public TextInput itemIDInput = null!, itemCountInput = null!, equipIDInput = null!, equipCountInput = null!;
    public UILogicButton addGold = null!, addDiamonds = null!, addItem = null!, addGear = null!, addOffer = null!;
    public UILogicButton allGear = null!, allCharms = null!, playerLevel = null!, fillEnergy = null!;
    public UILogicButton resetDay = null!, openLevels = null!, filmTest = null!, deleteGear = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    private void InitAccount()
    {
        addGold.Clicked += () => AddItem(Const.GoldID, Read(goldInput));
        addDiamonds.Clicked += () => AddItem(Const.DiamondID, Read(diamondInput));
        addItem.Clicked += OnClickAddItem;
        addGear.Clicked += OnClickAddEquipment;
        addOffer.Clicked += OnAddLimit;
        allGear.Clicked += AddOneOfEach<DREquipment>;
        allCharms.Clicked += AddOneOfEach<DRAccessory>;
        playerLevel.Clicked += OnClickPlayerLevUp;
        // Tops energy up to the maximum: 30 at most and 12 now asks for 18. At or above the
        // maximum it asks for 0, which GM_AddItem turns down, so no tip comes.
        fillEnergy.Clicked += () => AddItem(Const.EnergyID, Math.Max(0, Global.EnergeMax - (int)Global._Wallet.Energe));
        resetDay.Clicked += OnClickResetDayData;
        openLevels.Clicked += OnClickUnlockLevel;
        filmTest.Clicked += OnClickADTest;
        deleteGear.Clicked += DelEquip;
    }

    private void OnClickAddItem()
    {
        // The id is checked first; the count is not read, nor complained of, while the id is
        // unknown.
        if (ReadId(itemIDInput, Utils.Table.Load<DRItem>) is { } id)
            AddItem(id, Read(itemCountInput));
    }

    private void OnClickAddEquipment()
    {
        // Gear and charms share this field: the id is looked up as gear first, then as a charm.
        // The cast gives both row types a common type.
        var piece = ReadId(equipIDInput, static id => Utils.Table.Load<DREquipment>(id) ?? (object?)Utils.Table.Load<DRAccessory>(id));
        if (piece is { } id && Read(equipCountInput) is { } count and not 0)
            Send(() => Global.GM_AddEquipment(id, count));
    }

    private void OnAddLimit()
    {
        if (ReadId(limitId, Utils.Table.Load<DRLimitGift>) is { } id)
            Send(() => Global.GM_AddLimitGiftBag(id), Added);
    }

    /// <summary>
    /// Asks for one of each row in a single call, keyed by id; ToDictionary would throw if two rows
    /// had the same id.
    /// </summary>
    private void AddOneOfEach<T>() where T : GameDataRowBase, new() =>
        Send(static () => Global.GM_AddAllEquipment(Utils.Table.LoadAll<T>().ToDictionary(static row => $"{row.Id}", static _ => 1L)));

    private void OnClickPlayerLevUp()
    {
        // What is missing to the level's Exp: 300 needed and 120 held gives 180. A level without a
        // row gives null, which fails the test below just as 0 or less does, so the spare
        // experience is given instead.
        var need = (int?)(Utils.Table.Load<DRPlayerLevel>((int)Global._Wallet.Level)?.Exp - Global._Wallet.Exp);
        if (need > 0)
            AddItem(Const.ExpID, need);
        else
            Send(static () => Global.GM_AddItem(Const.ExpID, SpareExperience), "经验已满，增加100点!");
    }

    private static void OnClickResetDayData()
    {
        // Does not go through Send: the tip follows at once and depends on no result.
        Global.ResetDayData();
        Tip(Sent);
    }

    private void OnClickUnlockLevel()
    {
        Stage.Log.Info("开放所有关卡 (opening all levels)");
        Send(Global.GM_OpenAllLevels, "GM_LevelsOpen");
    }

    private void OnClickADTest() => Stage.Log.Info("广告测试 (film test)");

    private void DelEquip() => Utils.UI.OpenMsgBox("是否删除装备，只剩一个", () => Send(Global.GM_DelAllEquip), cancel: null);

    private void AddItem(int id, int? count)
    {
        // Null means the field was empty or unreadable, and Read has already given any tip that is
        // due.
        if (count is { } amount)
            Send(() => Global.GM_AddItem(id, amount));
    }

    private void Send(Func<Task<bool>> call, string tip = Sent) => Stage.Begin(async () =>
    {
        if (await call())
            Tip(tip);
    });
}
