namespace Gloamfield.Client.Ui;

/// <summary>A thing in a list of icons: an item, a piece of equipment or an accessory, by its row or by its id.</summary>
public sealed class ItemCommonModel : RecyclerBaseModel
{
    /// <param name="curCount">A second amount, shown behind the first one; 0 for none.</param>
    public ItemCommonModel(DRItem table, int count, int curCount = 0)
    {
        itemtable = table;
        this.count = count;
        this.curCount = curCount;
    }

    public ItemCommonModel(DREquipment table) => equiptable = table;

    /// <param name="isreceive">The player has it already.</param>
    public ItemCommonModel(int modelid, int count, int curCount = 0, bool isreceive = false)
    {
        this.modelid = modelid;
        this.count = count;
        this.curCount = curCount;
        this.isreceive = isreceive;
    }

    public DRItem? itemtable { get; }

    public DREquipment? equiptable { get; }

    public int modelid { get; }

    public int count { get; }

    public int curCount { get; }

    public bool isreceive { get; }
}
