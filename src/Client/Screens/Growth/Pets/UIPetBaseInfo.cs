/*
 * Draws the pet given to SetData, owned or not, and lets the player send an owned one out or call
 * it back. SetData stores the table row in curtable, and curpet looks up the player's own pet by
 * that id at each read, so SetData has to run before the methods that use either. A click on the
 * battle button sends a request and cheers on the reply, but the stars, level and button change
 * only with the next SetData. The offer tag is set apart from that, through UpdateLimitedGift.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;
using Pet = Gloamfield.Shared.Schema.Pet;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The chosen pet on its pedestal: its stars, what it adds to the hero, what it does, and whether it goes along.</summary>
public sealed class UIPetBaseInfo : ComponentBase
{
    /// <summary>
    /// In the order of the lines in petatt, because UpdateAttribute pairs the two by position.
    /// </summary>
    private static readonly int[] Attributes = [(int)ActorAttribute.Ap, (int)ActorAttribute.MaxHp];

    public Label petname = null!;
    public Figure root = null!;
    public Image[] starImg = [];
    public StatLine petlevel = null!;

    /// <summary>Attack and health.</summary>
    public StatLine[] petatt = [];

    public RecyclerGridAdapter skilllist = null!;
    public UILogicButton battleBtn = null!;
    public UIScaleAnimation scaleAni = null!;
    public SceneObject reddot = null!;
    public SceneObject ani = null!;
    public SceneObject confetti = null!;
    public OfferTag limitedgift = null!;

    private DRPet curtable = null!;
    private LimitGiftsType? curtype;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Null while the pet isn't owned. Comparisons with its star or level are then false, which
    /// darkens the stars and hides the growth without a check of their own.
    /// </summary>
    private Pet? curpet => Global.GetOwnedPet(curtable.Id);

    /// <param name="istrong">It is being raised: it shows what the next level adds, and can't be sent out.</param>
    public void SetData(DRPet table, bool istrong)
    {
        // Has to come before the assignment below. A refresh with the same row keeps the skill
        // list and its scroll position; another row rebuilds the list and returns it to the start.
        if (curtable != table)
            UpdateSkillList(table);
        curtable = table;
        CheckSkin(PetGrowth.Skin(table, curpet));
        foreach (var (index, star) in starImg.Index())
            star.Picture = Stage.Pictures.Find(index < curpet?.Star ? "ui/star" : "ui/star-night");
        petlevel.Show($"{curpet?.Level ?? 1}/{Global.PetMaxLevel(table.Id)}");
        UpdateAttribute(istrong);
        UpdateBattleBtn(isshow: curpet != null && !istrong);
    }

    /// <summary>Dresses the figure, whether the skin is the player's or not.</summary>
    public void CheckSkin(int id)
    {
        // An id without a table row leaves the previous figure and name in place.
        if (Utils.Table.Load<DRPetGuise>(id) is not { } skin)
            return;
        root.ShowPet(skin.Icon);
        petname.SetText(skin.Name);
    }

    /// <summary>The pet is glad about what it got.</summary>
    public void PlayAni()
    {
        ani.Replay();
        root.Cheer();
        Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);
    }

    /// <summary>It is new to the player, or has a new star.</summary>
    public void Welcome()
    {
        confetti.Replay();
        PlayAni();
    }

    /// <param name="type">The kind of offer for this pet to point at, while there is one; none hides the way there.</param>
    public void UpdateLimitedGift(LimitGiftsType? type)
    {
        curtype = type;
        limitedgift.Show(type is { } kind ? Global.GetLimitGift(kind, curtable.Id) : [], OnClickLimitedGift);
    }

    public void OnClickLimitedGift()
    {
        void Update() => UpdateLimitedGift(curtype);
        // Other kinds, and null, lead to the skin offers, which are looked up afresh; with none
        // left the click does nothing.
        if (curtype == LimitGiftsType.PetUpStar)
            Global.OpenLimitedGifts(LimitGiftsType.PetUpStar, curtable.Id, Update);
        else if (Global.GetLimitGift(LimitGiftsType.PetSkin, curtable.Id) is { Count: > 0 } skins)
            Utils.UI.OpenUI(
                Const.Path.PrefabUI.UIPetGiftBags, new Utils.UIParameter.UIPetGiftBags { giftlist = skins, UpdatePage = Update });
    }

    public void OnClickBattleBtn()
    {
        // Both are read before the request, since by the time of the reply another pet may be
        // chosen and Battle may have changed.
        var (table, goesOut) = (curtable, curpet is { Battle: false });
        var request = new ReqPetAction { Action = goesOut ? InventoryAction.PetBattle : InventoryAction.PetRest, PetId = table.Id };
        Stage.Begin(() => Global.RqcGetPetInfo(request, () =>
        {
            if (goesOut)
                ChannelLogic.SetAnalyticsUserProperties("tmp_PetName", table.Name, "user_set");
            Global.MDEvent_Pet(goesOut ? "上阵" : "下阵", Global.GetPetInfo(table.Id)!);
            root.Cheer();
        }));
    }

    protected override void CpnAwake() => battleBtn.Clicked += OnClickBattleBtn;

    private void UpdateAttribute(bool isstrong)
    {
        var values = Global.GetUIPetAttributeAdd(curtable.Id);
        // A pet at the top level for its stars shows no growth. Otherwise, with 120 attack now and
        // 135 one level ahead, the line reads +120 with +15 beside it.
        var grows = isstrong && curpet?.Level < Global.GetPetStar(curtable).MaxLv;
        var next = Global.GetUIPetAttributeAdd(curtable.Id, levelsAhead: 1);
        foreach (var (line, attribute) in petatt.Zip(Attributes))
        {
            var value = values.GetValueOrDefault(attribute);
            line.Show($"+{value}", grows ? $"+{next.GetValueOrDefault(attribute) - value}" : null);
        }
    }

    private void UpdateBattleBtn(bool isshow)
    {
        var isOut = curpet is { Battle: true };
        battleBtn.Object.Active = isshow;
        battleBtn.face!.Picture = Stage.Pictures.Find(isOut ? "ui/button-secondary" : "ui/button-claim");
        battleBtn.textLabel!.SetText(isOut ? "PetInfo_Unload" : curtable.Type == (int)PetType.FuncPet ? "Pets_Help" : "PetInfo_Battle");
        scaleAni.Enabled = reddot.Active = MainRedDotFunction.Instance.PetBattleRedDot((PetType)curtable.Type);
        battleBtn.Transform.LocalScale = new(1);
    }

    private void UpdateSkillList(DRPet table)
    {
        skilllist.SetItems(table.WeaponID.Select((_, index) => new PetSkillPrefabModel(table, index, OnSkipBtn)));
        skilllist.ScrollTo(0);
    }

    private void OnSkipBtn(int index) => skilllist.ScrollTo(index, seconds: 0.4f);
}
