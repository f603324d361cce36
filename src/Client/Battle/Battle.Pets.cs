namespace Gloamfield.Client.Battle;

// Who walks beside the hero.
public sealed partial class Battle
{
    private void CreatePet()
    {
    }
}
