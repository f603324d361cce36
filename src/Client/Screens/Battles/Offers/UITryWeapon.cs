using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Offers;

/// <summary>A better weapon, already evolved, for the rest of this battle and for a film.</summary>
public sealed class UITryWeapon : UIDisplay
{
    private const string FilmPlace = SDKDefine.AdType_TryOtherWeapon;

    public ItemCommonPrefab weaponIcon = null!;
    public Figure hero = null!;

    /// <summary>Where the clip of the weapon at work plays.</summary>
    public SceneObject video = null!;

    // What the hero would fight with

    public Image evolvedIcon = null!;
    public Label evolvedName = null!;
    public Label evolvedDesc = null!;

    public UILogicButton FilmBtn = null!;
    public UILogicButton GiveUpBtn = null!;
    public OfferTag giftBtn = null!;

    /// <summary>The offer that sells this weapon for good, once the player has come far enough for offers.</summary>
    private List<LimitGift> _gift = [];

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        HoldFight(FightUIState.TryWeapon);
        ClientEntry.Global.AddTryOtherWeaponCount();
        ChannelLogic.ReportFilmOffer(FilmPlace);
        FilmBtn.Clicked += OnClickTry;
        GiveUpBtn.Clicked += CloseSelf;
        InitWeapon(Utils.Table.Load<DREquipment>(Battle.Instance.TryWeaponID)!);
    }

    protected override void OnDestoryDisplay() => ResumeFight();

    private void InitWeapon(DREquipment equipment)
    {
        var evolved = Utils.Table.Load<DRWeapon>(Utils.Table.Load<DRWeapon>(equipment.WeaponID)!.CompositeResults[0])!;
        weaponIcon.UpdateEquipData(equipment);
        hero.ShowHero(ClientEntry.Global.GetBattleRole().Model, equipment);
        evolvedIcon.Picture = Stage.Pictures.Find(evolved.Icon);
        evolvedName.SetText(evolved.Name);
        evolvedDesc.SetText(evolved.Desc.FirstOrDefault());
        Utils.Actor.LoadVideoClip(equipment.Video)?.Create(video);
        if (Utils.Table.Load<DRLimitGift>(equipment.WeaponLimitGiftId) is { } offer && ClientEntry.Global.LevelNow > offer.UnlockLevel)
            _gift = [new LimitGift { GiftId = offer.Id }];
        giftBtn.Show(_gift, OnClickBuy);
    }

    private void OnClickBuy() =>
        OpenUI(Const.Path.PrefabUI.UILimitedGiftBag,
            new Utils.UIParameter.UILimitedGiftBag { giftlist = _gift, UpdataPage = OnBuyComplete });

    private void OnBuyComplete()
    {
        Battle.Instance.TryOtherEquip();
        if (Utils.UI.FindUI(Const.Path.PrefabUI.UIAward) is { } reward)
            reward.Closed += CloseSelf; // the horde waits until he has seen what he bought
        else
            CloseSelf();
    }

    private void OnClickTry() => Film.Before(FilmPlace, () =>
    {
        if (IsClosed)
            return;
        Battle.Instance.TryOtherEquip();
        CloseSelf();
    });
}
