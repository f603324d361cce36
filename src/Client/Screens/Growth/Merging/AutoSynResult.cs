namespace Gloamfield.Client.Screens.Growth;

/// <summary>What merges have made, then what they gave back, one by one. More than three lines scroll.</summary>
public sealed class AutoSynResult : UiPart
{
    private const int PerLine = 4;
    private const int MostLines = 3;
    private const float LineHeight = 130;
    private const float Rim = 12;
    private const float Interval = 0.1f;

    public RewardStrip things = null!;

    public void SetData(IEnumerable<int> ids)
    {
        var returned = ClientEntry.Global.EquipReturnItem;
        things.Show([.. ids.CountBy(static id => id), .. returned]);
        returned.Clear();
        Object.Active = true;
        Rect.Height = LineHeight * Math.Min(MostLines, (things.Count + PerLine - 1) / PerLine) + Rim;
        for (var i = 0; i < things.Count; i++)
            things[i].Pop(from: 0, delay: Math.Min(i + 2, PerLine * MostLines) * Interval);
    }
}
