/*
 * Compares the odds of the player's roll level with those of the next one, handing both table rows
 * to the item lines, which write the percentages.
 */
namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>The odds of a chest of weapons, and how films better them.</summary>
public sealed class ADRollDescPage : Component
{
    public ADRollLevel rollLevel = null!;
    public Label curLevel = null!;
    public Label nextLevel = null!;
    public List<ADRollItemRate> itemList = null!;
    public Touchable Dim = null!;
    public UILogicButton CloseBtn = null!;

    public void Show()
    {
        Object.Active = true;
        if (rollLevel.ShowCurrent() is not { } row)
            return;
        // Relies on the next level having the next Id. At level 10 nothing is looked up, and the
        // null becomes a "/" in the label.
        var next = row.RollLevel < UIMarquee.MaxRollADLevel ? Utils.Table.Load<DRRollAdLv>(row.Id + 1) : null;
        curLevel.SetText("AdLv_Now", row.RollLevel);
        nextLevel.SetText("AdLv_Next", next == null ? "/" : next.RollLevel);
        itemList.ForEach(item => item.UpdateData(row, next));
    }

    public void Hide() => Object.Active = false;

    protected override void OnWoken()
    {
        Dim.Clicked += Hide;
        CloseBtn.Clicked += Hide;
    }
}
