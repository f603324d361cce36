using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>What a piece of gear takes, besides itself, to become the next better one.</summary>
/// <param name="Count">How many materials.</param>
/// <param name="QualityLevel">That of each material.</param>
/// <param name="TakesCopies">Only copies of the piece will do; otherwise any gear for its slot.</param>
/// <param name="Prop">The item that can stand in for a material, if any.</param>
public sealed record MergeRecipe(DREquipment Main, int Count, int QualityLevel, bool TakesCopies, DRItem? Prop)
{
    public bool Takes(DREquipment material) =>
        TakesCopies ? material.Id == Main.Id : material.Part == Main.Part && material.QualityLevel == QualityLevel;
}
