/*
 * Merges a main piece with materials that may be partly replaced by the recipe's prop, and returns
 * Smithy's report of the result and of what came back.
 */
namespace Gloamfield.Server.Equipment;

/// <summary>Merges gear. The request is the main piece's uid, then for each material its uid or the id of a prop.</summary>
public sealed class MergeGear() : Handler<string[], RetOnekeyMergeEquip>(CallNames.rpc_merge_equip)
{
    public override RetOnekeyMergeEquip Handle(Player player, string[] request)
    {
        Refuse.If(request is [], err.BadInput);
        var smithy = new Smithy(player);
        var (main, row) = smithy.Gear(request[0]);
        var recipe = smithy.Merges.RecipeOf(row) ?? throw new CallRefused(err.NotAllowed);
        // The prop's key may appear several times, so it is taken out before the uids are checked
        // for repeats.
        var uids = Array.FindAll(request, name => recipe.Prop is null || name != Wallet.Key(recipe.Prop.Id));
        var materials = uids.Skip(1).Select(smithy.Gear).ToList();
        Refuse.Unless(request.Length == 1 + recipe.Count && uids.Distinct().Count() == uids.Length, err.BadInput);
        Refuse.Unless(materials.All(material => recipe.Takes(material.Row)), err.BadInput);

        // Props pay for the materials not given as gear: with a Count of 3, a request of the main
        // piece, one uid and the prop twice has 4 names and 1 material, so 3 - 1 = 2 props are
        // taken.
        if (recipe.Prop is { } prop)
            player.Goods.Take(prop.Id, recipe.Count - materials.Count);
        smithy.Merge(main, row.CompositeResults, materials.Select(material => material.Piece));
        return smithy.Report;
    }
}
