using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The player's pets.
public sealed partial class GlobalComponent
{
    /// <summary>Every pet there is, as the server tells; those with no star are not owned yet.</summary>
    public List<Pet> Pets { get; } = [];

    /// <summary>Those that go to battle.</summary>
    public List<Pet> GetPetBattleList() => Pets.FindAll(static pet => pet is { Star: > 0, Battle: true });
}
