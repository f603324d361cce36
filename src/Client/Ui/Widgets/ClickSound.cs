namespace Gloamfield.Client.Ui;

/// <summary>Lets a switch or a tab be heard, as buttons are.</summary>
public sealed class ClickSound : Component
{
    protected override void OnWoken() => Get<Touchable>()!.Clicked += static () => ClientEntry.LogicSound.Play(UILogicButton.DefaultSound);
}
