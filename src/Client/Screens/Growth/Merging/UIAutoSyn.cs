/*
 * Turns the ids from a merge of everything into a show of two steps. OnInitDisplay sorts them by
 * quality and prepares the best cell, then ani runs, and its callback hides it and uncovers the
 * moment and the full result.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>All has been merged at one click: a whirl, then the best of what has come of it above all the rest.</summary>
public sealed class UIAutoSyn : UIDisplay<Utils.UIParameter.UIAutoSyn>
{
    public AutoSynAnimation ani = null!;
    public MergeCeremony moment = null!;
    public ItemCommonPrefab best = null!;
    public AutoSynResult result = null!;

    protected override void OnInitDisplay()
    {
        // Gear wins if both lists are filled. At least one id is needed, since made[0] is read
        // below.
        var isGear = DisplayData.EquipList.Count > 0;
        var qualities = isGear
            ? Utils.Table.LoadAll<DREquipment>().ToDictionary(static row => row.Id, static row => row.Quality)
            : Utils.Table.LoadAll<DRAccessory>().ToDictionary(static row => row.Id, static row => row.Quality);
        var made = (isGear ? DisplayData.EquipList : DisplayData.AccessorieList).OrderByDescending(id => qualities[id]).ToList();
        ClientEntry.Global.UpdateEquipAndAccList(isGear ? TableType.Equip : TableType.Accessory);
        best.UpdateData(made[0], 1);
        moment.Hide();
        ani.SetData([.. qualities.Keys.Where(id => qualities[id] <= Merges.BestAtOneClick)], () =>
        {
            ani.Object.Active = false;
            moment.Reveal(qualities[made[0]]);
            result.SetData(made);
        });
    }

    protected override void OnDestoryDisplay()
    {
        ani.Object.Active = false;
        // Ends the whirl's tweens so that none goes on working after the screen is gone.
        Stage.Tweens.Kill(ani);
    }
}
