namespace Gloamfield.Server.Heroes;

/// <summary>The heroes that the player has, and the one that plays.</summary>
public sealed class HeroState : State<RoleList>
{
    private const int FirstHero = 1; // everybody has this one

    protected override RoleList First(Player player) => new() { List = { new Role { RoleId = FirstHero, Active = true, Battle = true } } };
}
