/*
 * Lists the heroes of the table and acts on the one at curindex, an index into a list that is
 * sorted once on opening. Selecting a card moves that index, then rebuilds the cards and the stage
 * from the player's current data. Unlocking goes through the UnLockNewRole panel and ends in
 * Welcome; sending to battle makes its request directly and ends in Celebrate. Both redraw the
 * screen unless it has closed.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>All heroes. The chosen one stands on the stage, to be unlocked or sent to battle.</summary>
public sealed class UIRoleInfo : UIDisplay
{
    public RecyclerGridAdapter allroleList = null!;
    public Label roleName = null!;
    public Label roleDesc = null!;
    public Figure root = null!;
    public SceneObject sparks = null!;
    public UILogicButton changeBtn = null!;
    public UILogicButton UnlockBtn = null!;
    public UnLockNewRole unlockRole = null!;

    /// <summary>Sorted once, so that nobody changes place under the player's finger.</summary>
    private List<DRRole> rolelist = [];

    private int curindex;

    private static GlobalComponent Global => ClientEntry.Global;

    private DRRole curtable => rolelist[curindex];

    public void SelectRole(int position)
    {
        curindex = position;
        UpdateAllRoleList();
        root.Cheer();
    }

    public void UpdateAllRoleList()
    {
        InitInfo();
        allroleList.SetItems(rolelist.Select((row, index) => new AllRolePrefabModel(row, () => SelectRole(index), index == curindex)));
    }

    public void OnClickUnLockBtn() => unlockRole.SetData(curtable, Welcome);

    public void OnClickChangeBtn()
    {
        var change = new ReqRoleAction { Action = InventoryAction.RoleChange, RoleId = curtable.Id, Extra = 1 };
        Stage.Begin(() => Global.RpcGetRoleInfo(change, Celebrate));
    }

    protected internal override void OnClickBackGround()
    {
        // The unlock panel takes the click first if it is open; the next click closes the screen.
        if (unlockRole.Object.Active)
            unlockRole.OnCloseBtn();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Heroes);
        changeBtn.Clicked += OnClickChangeBtn;
        UnlockBtn.Clicked += OnClickUnLockBtn;
        // The hero in battle sorts as 0, others owned as 1, those not owned as 2. OrderBy is
        // stable, so equals keep the table's order.
        rolelist = [.. Utils.Table.LoadAll<DRRole>().OrderBy(static row => Global.GetRole(row.Id) is { } hero ? hero.Battle ? 0 : 1 : 2)];
        // FindIndex gives -1 when nobody can be unlocked, and Max turns that into the first place.
        curindex = Math.Max(0, rolelist.FindIndex(Global.CanUnlock)); // who could come along, else who fights
        UpdateAllRoleList();
    }

    private void InitInfo()
    {
        var owned = Global.GetRole(curtable.Id);
        roleName.SetText(curtable.Name);
        roleDesc.SetText(curtable.Desc);
        root.ShowHero(curtable.Model, Global.GetWearPartEquipData(EquipPart.Weapon)?.Table);
        UnlockBtn.Object.Active = owned == null;
        changeBtn.Object.Active = owned is { Battle: false };
    }

    private void Welcome()
    {
        Celebrate();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UINewHero, new Utils.UIParameter.UINewHero { table = curtable });
    }

    private void Celebrate()
    {
        // The reply may come after the player has left; the views are then not touched.
        if (IsClosed)
            return;
        UpdateAllRoleList();
        root.Cheer();
        sparks.Replay();
        Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);
    }
}
