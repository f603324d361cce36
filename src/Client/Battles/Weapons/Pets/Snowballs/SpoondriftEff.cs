namespace Gloamfield.Client.Battles.Weapons.Pets.Snowballs;

/// <summary>A snowball. It rolls on until its time is over, whoever stands in its way.</summary>
public sealed class SpoondriftEff : Ballistic
{
    public void Init(IceThorn weapon, Vector2 towards)
    {
        InitData(weapon, weapon.Owner, towards);
        HitDestory = false;
    }
}
