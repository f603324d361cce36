/*
 * Defeat page, which adds the survival record and shortcuts to gear, pets and shop to the common
 * result page. Each shortcut stores the page to return to and then leaves as the OK button would.
 */
namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>The hero has fallen. Even so, what was collected stays the player's.</summary>
public sealed class UILevelFail : UILevelResult
{
    private const int ShopKnownFrom = 3; // the level by which the tutorial has shown the shop
    private static readonly int[] ShopGuides = [201, 202];

    public Label maxTimeLabel = null!;

    /// <summary>Ways to a stronger hero.</summary>
    public SceneObject advice = null!;

    public UILogicButton GearBtn = null!;
    public UILogicButton PetBtn = null!;
    public UILogicButton ShopBtn = null!;

    protected override AnalyticsPageAtt Page => AnalyticsPage.Defeat;

    public void OnClickPet() => LeaveFor(Utils.Game.BattleReturnPage.Pet);

    /// <summary>
    /// Wired to ShopBtn and leads to the shop; GearBtn has its own handler, which leads to Equip.
    /// </summary>
    public void OnClickEquip() => LeaveFor(Utils.Game.BattleReturnPage.Shop);

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.BattleFail);

    protected override void OnInitDisplay()
    {
        var global = ClientEntry.Global;
        var hasRecord = global.battleData.CurLevelTable.Id == global.LevelNow; // it is the record of that level alone
        maxTimeLabel.Text = ClockText(global.MaxSurvivalTime);
        // The label's parent is switched, so everything beside the label under it goes too.
        maxTimeLabel.Object.Parent!.Active = hasRecord;
        PetBtn.Object.Active = global.FuncUnLock(Function.Pet);
        // At level 2 both guides, 201 and 202, must be done; from level 3 on the unlocked function
        // is enough.
        ShopBtn.Object.Active = global.FuncUnLock(Function.Shop)
            && (global.LevelNow >= ShopKnownFrom || ShopGuides.All(global.guideData.guideIds.Contains));
        GearBtn.Object.Active = global.FuncUnLock(Function.Equip);
        // With no shortcut open, the whole block is hidden.
        advice.Active = GearBtn.Object.Active || PetBtn.Object.Active || ShopBtn.Object.Active;
        GearBtn.Clicked += () => LeaveFor(Utils.Game.BattleReturnPage.Equip);
        PetBtn.Clicked += OnClickPet;
        ShopBtn.Clicked += OnClickEquip;
        base.OnInitDisplay();
    }

    private void LeaveFor(Utils.Game.BattleReturnPage page)
    {
        // Set before OnClickOK, so that whatever it starts finds the target page in place.
        Utils.Game.ReturnPage = page;
        OnClickOK();
    }
}
