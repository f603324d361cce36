using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Screens.Battles.Choice;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>One prize that a chest of weapons has given.</summary>
public sealed class MarqueeCard : Component
{
    public Image card = null!;
    public Image frame = null!;
    public Image Icon = null!;
    public Label Title = null!;
    public Label Des = null!;

    // At its right: a weapon's level, or the crown of an evolution

    public StarRoot Star = null!;
    public SceneObject SuperStar = null!;

    /// <param name="stars">That the weapon has with this prize.</param>
    /// <param name="slot">Where it lay on the ring.</param>
    public void SetSkillResultData(Prize prize, int stars, SetImageIcon slot)
    {
        if (WeaponDraw.FillerOf(prize) is { } filler)
        {
            Show(filler.Name, slot, Utils.Text.GetLanguageText(filler.Desc));
            return;
        }

        var weapon = Utils.Table.Load<DRWeapon>(prize.Id)!;
        Show(weapon.Name, slot, WeaponGains.Describe(weapon, prize.IsEvolution ? -1 : stars - 2, stars - 1, withPurpose: false));
        SuperStar.Active = prize.IsEvolution;
        Star.Object.Active = !prize.IsEvolution;
        if (prize.IsEvolution)
            card.Picture = Stage.Pictures.Find("ui/card-lit");
        else
            Star.SetStar(stars, animTip: true);
    }

    private void Show(string name, SetImageIcon slot, string description)
    {
        (frame.Picture, Icon.Picture) = (slot.frame.Picture, slot.Icon.Picture);
        Title.SetText(name);
        Des.Text = description;
    }
}
