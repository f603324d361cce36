namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>A small number on a button: how often it can still be used.</summary>
public sealed class CountBadge : Component
{
    public Label CountLabel = null!;

    public void SetCount(int count) => CountLabel.SetNumber(Math.Max(0, count));
}
