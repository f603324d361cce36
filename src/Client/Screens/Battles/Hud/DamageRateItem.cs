/*
 * Fills one row with a weapon's picture, name and share, or hides the row when there is no weapon.
 */
namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>A row of <see cref="UIDamageMeters"/>.</summary>
public sealed class DamageRateItem : Component
{
    public Image Icon = null!;
    public Label NameLabel = null!;
    public Label RateLabel = null!;
    public Bar dmgSlider = null!;

    /// <param name="rate">Its share, from 0 to 1.</param>
    public void SetData(DRWeapon? data, float rate)
    {
        Object.Active = data != null;
        if (data == null)
            return;
        Icon.Picture = Stage.Pictures.Find(data.Icon);
        NameLabel.SetText(data.Name);
        // The cast cuts the fraction off, so 0.996 reads 99%, while the bar gets the exact share.
        RateLabel.Text = $"{(int)(rate * 100)}%";
        dmgSlider.Amount = rate;
    }
}
