namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>How likely one number of prizes is, now and at the next level.</summary>
public sealed class ADRollItemRate : Component
{
    public Label prizes = null!;
    public Label curLevelLabel = null!;
    public Label nextLabel = null!;

    /// <summary>From 0, for one prize.</summary>
    public int index { get; set; }

    public void UpdateData(DRRollAdLv cur, DRRollAdLv? next)
    {
        var isKnown = index < cur.RollRate.Count;
        prizes.SetNumber(index + 1);
        curLevelLabel.Text = isKnown ? $"{cur.RollRate[index]}%" : "";
        nextLabel.Text = !isKnown ? "" : index < next?.RollRate.Count ? $"{next.RollRate[index]}%" : "/";
    }
}
