namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of a pet's weapons, by its place among them.</summary>
public sealed class PetSkillPrefabModel(DRPet pet, int place, Action<int> goTo) : RecyclerBaseModel
{
    public DRPet pettable => pet;

    public int index => place;

    /// <summary>Turns to the weapon at another place.</summary>
    public Action<int> skipbtn => goTo;
}
