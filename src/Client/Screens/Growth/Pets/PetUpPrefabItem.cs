namespace Gloamfield.Client.Screens.Growth;

/// <summary>An effect of a pet, and the level that it still waits for.</summary>
public sealed class PetUpPrefabItem : RecyclerBaseItem
{
    public EffectRow effect = null!;

    /// <summary>It works while the pet rests, too.</summary>
    public SceneObject allrole = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (PetUpPrefabModel)model;
        var (level, id) = data.pair;
        var row = Utils.Table.Load<DREquipmentEff>(id)!;
        var condition = data.level < level ? Utils.Text.GetLanguageText("EquipInfoLevel", level) : null;
        effect.Show(Utils.Text.GetLanguageText(row.Desc), data.pettable.Quality, isUnlocked: condition == null, condition);
        allrole.Active = row.IsAllEffective;
    }
}
