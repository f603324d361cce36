/*
 * Draws a bank's value between the two ends of its table row; Show sets the row and has to come
 * before Fill, which reads it.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>How full the piggy bank is.</summary>
public sealed class BankBar : Component
{
    public Bar slider = null!;
    public Label CurNum = null!;
    public SceneObject finishTxt = null!;

    /// <summary>At the bar's two ends.</summary>
    public Label[] num = null!;

    private DRBank _table = null!;

    public void Show(DRBank table, int value)
    {
        _table = table;
        (num[0].Text, num[1].Text) = (Utils.FormatCount(table.Start), Utils.FormatCount(table.End));
        Fill(value);
    }

    public void Fill(float value)
    {
        slider.Amount = _table.Share(value);
        finishTxt.Active = value >= _table.End;
        CurNum.Object.Active = !finishTxt.Active;
        // The cast drops the fraction that a tween passes: 99.9 reads 99.
        CurNum.SetNumber((int)value);
    }
}
