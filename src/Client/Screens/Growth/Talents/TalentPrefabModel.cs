namespace Gloamfield.Client.Screens.Growth;

/// <summary>A step of the talent tree.</summary>
public sealed class TalentPrefabModel : RecyclerBaseModel
{
    /// <summary>None for the head of the tree.</summary>
    public DREvolved? table { get; init; }

    public required Action<TalentNode> OnClickIconBnt { get; init; }

    /// <summary>The lowest step with a key talent: the second track begins there.</summary>
    public int firstID { get; init; }

    /// <summary>The highest one: there it ends.</summary>
    public int lastID { get; init; }

    /// <summary>Its talent that was learned just now, until that has been shown.</summary>
    public Talent? JustLearned { get; set; }
}
