using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The pets: the chosen one on the stage, and below it all of its kind or the panel in which it is raised.</summary>
public sealed class UIPetInfo : UIDisplay
{
    public UIPetBaseInfo baseinfo = null!;
    public PetStrongInfo stronginfo = null!;
    public UIPetLock petlock = null!;
    public RecyclerGridAdapter allpetlist = null!;

    /// <summary>A tab for each <see cref="PetType"/>.</summary>
    public TabBar kinds = null!;

    public Label found = null!;

    /// <summary>Raises an owned pet, and unlocks any other.</summary>
    public UILogicButton strongBtn = null!;

    public SceneObject reddot = null!;

    /// <summary>Sorted when a kind is chosen, so that nobody changes place under the player's finger.</summary>
    private List<DRPet> petlist = [];

    private int curselect;

    public DRPet curtable => petlist[curselect];

    private static GlobalComponent Global => ClientEntry.Global;

    private bool IsRaising => stronginfo.raising.Active;

    public void SelectPet(int index)
    {
        curselect = index;
        UpdateAllPetList();
        baseinfo.root.Cheer();
    }

    /// <summary>Shows everything as it stands now.</summary>
    public void UpdateAllPetList()
    {
        var dots = MainRedDotFunction.Instance;
        var all = Utils.Table.LoadAll<DRPet>();
        baseinfo.SetData(curtable, istrong: IsRaising);
        kinds.Object.Active = allpetlist.Object.Active = strongBtn.Object.Active = !IsRaising;
        if (IsRaising)
            stronginfo.UpdateStrongList();

        strongBtn.textLabel!.SetText(Global.GetOwnedPet(curtable.Id) == null ? "PetInfo_Unlock" : "PetInfo_Strong");
        reddot.Active = dots.PetRedDot(curtable.Id);
        found.SetText("Pets_Found", all.Count(static row => Global.GetOwnedPet(row.Id) != null), all.Count);
        foreach (var (kind, tab) in kinds.tabs.Index())
            tab.redDot.Active = dots.PetInfoRedDot(kind);
        allpetlist.SetItems(petlist.Select((row, index) => new AllPetPrefabModel(row, () => SelectPet(index), index == curselect)));
    }

    public void OpenStrongBtn()
    {
        if (Global.GetOwnedPet(curtable.Id) == null)
        {
            petlock.SetData(curtable, baseinfo.Welcome);
            return;
        }

        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.PetTraining);
        stronginfo.SetData(curtable);
        UpdateAllPetList();
    }

    /// <summary>One step back: out of a panel, or else off the screen.</summary>
    public void OnClickReturnBtn()
    {
        if (petlock.Object.Active)
        {
            petlock.OnClickCloseBtn();
        }
        else if (IsRaising)
        {
            stronginfo.UpdateObj(isshow: false);
            UpdateAllPetList();
        }
        else
        {
            CloseSelf();
        }
    }

    protected internal override void OnClickBackGround() => OnClickReturnBtn();

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Pets);
        strongBtn.Clicked += OpenStrongBtn;
        kinds.Changed += SwitchPetType;
        this.Listen(() => GlobalComponent._PetDataUpdate += UpdateAllPetList, () => GlobalComponent._PetDataUpdate -= UpdateAllPetList);
        this.Listen(() => GlobalComponent._WalletUpdate += WalletUpdate, () => GlobalComponent._WalletUpdate -= WalletUpdate);
        this.Listen(() => GlobalComponent._ItemListUpdate += ItemsUpdate, () => GlobalComponent._ItemListUpdate -= ItemsUpdate);
        SwitchPetType((int)PetType.BattlePet);
        if (ClientEntry.Guide.NextStep == Lessons.UnlockPet)
            OpenStrongBtn();
    }

    private void WalletUpdate(UserWallet wallet) => UpdateAllPetList();

    private void ItemsUpdate(Dictionary<int, long> counts) => UpdateAllPetList();

    /// <summary>The one in battle comes first, then the others by their stars, then those that can be unlocked.</summary>
    private void SwitchPetType(int kind)
    {
        petlist =
        [
            .. from row in Utils.Table.LoadAll<DRPet>()
               where row.Type == kind
               let pet = Global.GetOwnedPet(row.Id)
               orderby pet is { Battle: true } descending, pet?.Star descending, MainRedDotFunction.Instance.PetRedDot(row.Id) descending
               select row,
        ];
        SelectPet(curselect < petlist.Count ? curselect : 0);
    }
}
