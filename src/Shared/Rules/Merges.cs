using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Shared.Rules;

/// <summary>How gear and charms merge into better ones, and what lowering gear gives back.</summary>
public sealed class Merges(DataTable<DREquipComposite> gearSteps, DataTable<DRAccessoryComposite> charmSteps, DataTable<DRItem> items)
{
    // What is asked to be merged at one click

    public const int AllGear = 3;
    public const int AllCharms = 4;

    /// <summary>Merging all at one click stops here: what is better is worth a thought.</summary>
    public const int BestAtOneClick = (int)Quality.Blue;

    /// <summary>None for gear that is as good as it gets.</summary>
    public MergeRecipe? RecipeOf(DREquipment main) => main.CompositeResults == 0 ? null : gearSteps.Find(main.QualityLevel) switch
    {
        { SameEquip: [var level, > 0 and var count] } => new(main, count, level, TakesCopies: true, Prop: null),
        { AnyEquip: [var level, > 0 and var count] } => new(main, count, level, TakesCopies: false, PropOf(main.Part, level)),
        _ => null,
    };

    /// <summary>How many copies a charm takes besides itself; 0 for one that is as good as it gets.</summary>
    public int CopiesFor(DRAccessory main) =>
        main.CompositeResults != 0 && charmSteps.Find(main.QualityLevel) is { SameAccessory: [_, var count] } ? count : 0;

    /// <summary>How many copies gear takes when all is merged at one click; 0 for gear that is left alone.</summary>
    public int CopiesAtOneClick(DREquipment main) =>
        main.Quality <= BestAtOneClick && RecipeOf(main) is { TakesCopies: true } recipe ? recipe.Count : 0;

    /// <inheritdoc cref="CopiesAtOneClick(DREquipment)"/>
    public int CopiesAtOneClick(DRAccessory main) => main.Quality <= BestAtOneClick ? CopiesFor(main) : 0;

    /// <summary>Whether gear can go back to the plain form of its colour.</summary>
    public bool CanLower(DREquipment gear) => gear.DemoteEquipId != 0 && gearSteps.Find(gear.QualityLevel) is { DemoteEquip: > 0 };

    /// <summary>A prop for each material that has gone into gear since its plain form: item id to count.</summary>
    public Dictionary<int, int> PropsOfLowering(DREquipment gear)
    {
        var props = new Dictionary<int, int>();
        if (!CanLower(gear))
            return props;

        for (var step = gearSteps.Find(gear.QualityLevel)!.DemoteEquip; step < gear.QualityLevel; step++)
        {
            if (gearSteps.Find(step) is { AnyEquip: [var level, var count] } && PropOf(gear.Part, level) is { } prop)
                props[prop.Id] = props.GetValueOrDefault(prop.Id) + count;
        }

        return props;
    }

    private DRItem? PropOf(int part, int qualityLevel) => items.FirstOrDefault(
        item => item.Type == (int)ItemType.EquipSyntheticProps && item.Part == part && item.QualityLevel == qualityLevel);
}
