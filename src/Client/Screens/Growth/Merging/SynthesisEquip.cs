namespace Gloamfield.Client.Screens.Growth;

/// <summary>A cell in the list of either merge screen. A click lays it on the bench or takes it back.</summary>
public sealed class SynthesisEquip : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;

    public SynthesisModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (SynthesisModel)model;
        cell.SetSynStuffData(data.Stuff);
        if (((PieceModel?)data.Stuff.equip ?? data.Stuff.accessory) is { } piece)
            cell.MarkWorn(piece);
        cell.IsPicked = cell.Received.Active = ClientEntry.Global.FindCurSynList(data.Stuff);
        cell.IsLocked = cell.IsGrey = data.IsLocked;
        cell.redDot.Active = data.RedDot;
        cell.OnClick = OnClickEquip;
    }

    private void OnClickEquip()
    {
        if (!data.IsLocked)
            Object.GetAbove<MergeScreen>()!.Toggle(data.Stuff, Transform.Position);
    }
}
