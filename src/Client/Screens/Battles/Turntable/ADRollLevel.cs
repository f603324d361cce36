namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>The turntable's level, which films raise, and how far it is to the next.</summary>
public sealed class ADRollLevel : Component
{
    public Label levelLabel = null!;
    public Label expLabel = null!;
    public Bar expBar = null!;

    /// <returns>The player's level; none when the table has none.</returns>
    public DRRollAdLv? ShowCurrent()
    {
        var row = Utils.Game.GetRollAdLvTable(out var exp);
        if (row != null)
            UpdateData(row, exp);
        return row;
    }

    public void UpdateData(DRRollAdLv row, int exp)
    {
        levelLabel.SetText("EquipInfoLevel", row.RollLevel);
        expLabel.Text = $"{exp}/{row.Time}";
        expBar.Amount = Math.Min(1, (float)exp / row.Time);
    }
}
