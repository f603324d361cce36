namespace Gloamfield.Client.Screens.Growth;

/// <summary>An effect that a pet gains with a level.</summary>
public sealed class PetUpPrefabModel(KeyValuePair<int, int> levelAndEffect, int petLevel, DRPet pet) : RecyclerBaseModel
{
    public KeyValuePair<int, int> pair => levelAndEffect;

    /// <summary>The level that the pet has.</summary>
    public int level => petLevel;

    public DRPet pettable => pet;
}
