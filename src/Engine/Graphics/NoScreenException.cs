namespace Gloamfield.Engine.Graphics;

/// <summary>No window can be opened here. The message says why, in words for the player.</summary>
public sealed class NoScreenException(string message) : InvalidOperationException(message);
