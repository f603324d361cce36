namespace Gloamfield.Client.Battles.Drops;

/// <summary>A crate with something for pets.</summary>
public sealed class TreasureChestPet : CountedBox
{
    protected override void Break() => Scatter();
}
