/*
 * Fills one list row from its model: the text, and either the stars of the level or, for the
 * evolved form, the single mark in their place.
 */
namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>A row of <see cref="UICheckWeaponInfo"/>.</summary>
public sealed class WeaponInfoPrefabItem : RecyclerBaseItem
{
    public Label desc = null!;
    public StarRoot normalstar = null!;
    public SceneObject superstar = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (WeaponInfoPrefabModel)model;
        desc.SetText(data.content);
        superstar.Active = data.issuper;
        // Both marks are set each time, so a row that showed another level before keeps nothing of
        // it.
        normalstar.Object.Active = !data.issuper;
        if (!data.issuper)
            normalstar.SetStar(data.level, animTip: false);
    }
}
