/*
 * Shows the charm worn in one slot above the candidates for it, and gives each row the action that
 * wears its charm. A refresh rebuilds all of it from the player's data. A choice goes through
 * Wear, which calls the server and, on success, closes the screen and then runs the opener's
 * Refresh.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>The charms that may go into a slot, below the one that lies there now.</summary>
public sealed class UIAcceReplace : UIDisplay<Utils.UIParameter.UIAcceReplace>
{
    public Label titleLabel = null!;
    public AcceReplacePrefab CurObj = null!;
    public RecyclerGridAdapter List = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Index counts from 0, but the calls about worn charms count slots from 1, so Index 0 becomes
    /// slot 1.
    /// </summary>
    private int Slot => DisplayData.Index + 1;

    protected internal override void OnRefreshView()
    {
        var worn = Global.GetWearAccessory(Slot);
        titleLabel.SetText(worn == null ? "RelicEquip" : "RelicChange");
        CurObj.Object.Active = worn != null;
        if (worn != null)
            CurObj.UpdateViews(RowOf(worn));
        var candidates = worn == null ? Global.GetAccessoryEquipList(CharmSlots.TypeOf(Slot)) : Global.GetAccessoryReplaceList(worn);
        List.SetItems(candidates.Where(charm => charm != worn).BestFirst().Select(RowOf));

        AcceReplaceModel RowOf(AccessoryModel charm) => new(charm, worn, () => Stage.Begin(() => Wear(charm)));
    }

    private async Task Wear(AccessoryModel charm)
    {
        if (!await Global.RpcUseAccessory(new() { [charm.uid] = Slot }))
            return;
        Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.RewardGetItem);
        CloseSelf();
        DisplayData.Refresh?.Invoke();
    }
}
