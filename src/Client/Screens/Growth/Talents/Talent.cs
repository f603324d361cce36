using System.Globalization;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>One node of the tree: a step's plain talent, or the key talent beside it.</summary>
public readonly record struct Talent(DREvolved Row, bool IsKey)
{
    /// <summary>Its name, picture and words. Plain talents share them by the attribute that they raise.</summary>
    public DRKeyEvolved Look => Utils.Table.Load<DRKeyEvolved>(IsKey ? Row.KeyEVO : Strength(0))!;

    /// <summary>What a plain talent adds.</summary>
    public int Amount => Strength(1);

    public (int Item, int Count) Price => TalentTree.Price(Row, IsKey);

    public bool IsLearned => TalentTree.IsLearned(Row, IsKey, ClientEntry.Global._EvolveInfo);

    public bool IsOffered => ClientEntry.Global.IsTalentOffered(Row, IsKey);

    public bool IsDue => ClientEntry.Global.IsTalentDue(Row, IsKey);

    private int Strength(int part) => int.Parse(Row.Strength[^1].Split('_')[part], CultureInfo.InvariantCulture);
}
