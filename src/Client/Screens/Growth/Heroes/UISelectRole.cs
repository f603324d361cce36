using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A choice of heroes before the first battle. Nothing opens it while a new player has only one.</summary>
public sealed class UISelectRole : UIDisplay
{
    /// <summary>One card for each hero, in the order of their table.</summary>
    public CardFan prefablist = null!;

    public UILogicButton start = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public void EnterBattleFight()
    {
        var hero = Utils.Table.LoadAll<DRRole>().ElementAt(prefablist.Picked);
        var choice = new ReqRoleAction { Action = InventoryAction.RoleChange, RoleId = hero.Id, Extra = GlobalComponent.FirstHeroChoice };
        Stage.Begin(() => Global.RpcGetRoleInfo(choice, UIBeginingPlot.EnterBattleFight));
    }

    protected override void OnInitDisplay()
    {
        start.Clicked += EnterBattleFight;
        prefablist.Picked = 0;
        foreach (var (card, hero) in prefablist.cards.Zip(Utils.Table.LoadAll<DRRole>()))
            card.Get<OptionalPacksPrafab>()!.SetRoleData(hero);
    }
}
