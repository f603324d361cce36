namespace Gloamfield.Client.Screens.Growth;

/// <summary>What a merge changes, told alike before and after it, for gear and for charms.</summary>
/// <param name="MaxLevel">None for a charm.</param>
/// <param name="NewEffect">The text of the effect that comes with a new colour, if any.</param>
public sealed record MergeOutcome(
    string Name, int Quality, bool IsAttack, (int Now, int Next) Value, (int Now, int Next)? MaxLevel, string? NewEffect)
{
    public static MergeOutcome Of(SynModel main) => main.equip is { } gear ? Of(gear) : Of(main.accessory!);

    /// <param name="arrow">For lines that draw none between their two numbers.</param>
    public void Show(StatLine value, StatLine maxLevel, string arrow = "")
    {
        value.ShowKind(IsAttack);
        value.Show($"{Value.Now}", $"{arrow}{Value.Next}");
        maxLevel.Object.Active = MaxLevel != null;
        maxLevel.Show($"{MaxLevel?.Now}", $"{arrow}{MaxLevel?.Next}");
    }

    private static MergeOutcome Of(EquipModel main)
    {
        var (now, next) = (main.Table, Utils.Table.Load<DREquipment>(main.Table.CompositeResults)!);
        return new(Utils.Text.GetLanguageText(next.Name), next.Quality, main.isAtkPart, (now.AddValue, next.AddValue),
            (now.MaxLevel, next.MaxLevel), Gained(main, new EquipModel(next)));
    }

    private static MergeOutcome Of(AccessoryModel main)
    {
        var next = Utils.Table.Load<DRAccessory>(main.Table.CompositeResults)!;
        return new(Utils.Text.GetLanguageText(next.Name), next.Quality, next.Type == AccessoryModel.Attack, (main.Table.Add, next.Add),
            MaxLevel: null, Gained(main, new AccessoryModel(next)));
    }

    private static string? Gained(PieceModel now, PieceModel next) =>
        next.equipEffs.Except(now.equipEffs).Select(EffectList.TextOf).FirstOrDefault();
}
