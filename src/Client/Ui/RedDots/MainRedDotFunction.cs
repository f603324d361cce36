namespace Gloamfield.Client.Ui;

/// <summary>Whether something waits for the player. Each feature adds its rules in a file of its own folder.</summary>
public sealed partial class MainRedDotFunction : ISingleton<MainRedDotFunction>
{
    private static GlobalComponent Global => ClientEntry.Global;
}
