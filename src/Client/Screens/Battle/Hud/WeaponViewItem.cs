/*
 * Shows one weapon with its icon and stars, or nothing when there is no row.
 */
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Screens.Battle.Choice;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Battle.Hud;

/// <summary>A weapon or passive of the pause page, with the stars of its level.</summary>
public sealed class WeaponViewItem : Component
{
    public SceneObject root = null!;
    public Image Icon = null!;
    public StarRoot star = null!;
    public SceneObject superStar = null!;

    /// <param name="level">From 0.</param>
    public void SetData(DRWeapon? data, int level)
    {
        // Null hides the cell and leaves the old icon and stars untouched beneath.
        root.Active = data != null;
        if (data == null)
            return;
        var isEvolved = (WeaponGroupType)data.Type is WeaponGroupType.Super or WeaponGroupType.PetSuper;
        Icon.Picture = Stage.Pictures.Find(data.Icon);
        superStar.Active = isEvolved;
        star.Object.Active = !isEvolved;
        // Levels count from 0, so level 0 shows 1 star. Evolved weapons have the super star
        // instead, and their level is not shown.
        if (!isEvolved)
            star.SetStar(level + 1, animTip: false);
    }
}
