namespace Gloamfield.Client.Tools;

/// <summary>Opens the testers' panel. Only a game that was started with --GM has it.</summary>
public sealed class GMButton : Component
{
    protected override void OnWoken()
    {
        Object.Active = UIGM.IsPermitted;
        Get<Button>()!.Clicked += static () => Utils.UI.OpenUI(Const.Path.PrefabUI.UIGM);
    }
}
