namespace Gloamfield.Engine;

/// <summary>What can be coloured, as pictures and texts can: tweens tint and fade it.</summary>
public interface ITinted
{
    /// <summary>Multiplies the colours that it has of its own.</summary>
    Color Tint { get; set; }
}
