namespace Gloamfield.Client.Ui;

/// <summary>Marks a screen that stands in one of the shared frames: its cross or arrow, Escape and a click beside it close it.</summary>
public sealed class ScreenFrame : Component;
