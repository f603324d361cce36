namespace Gloamfield.Engine;

/// <summary>What has a colour that can be changed, as pictures and texts do: tweens can colour and fade it.</summary>
public interface IColored
{
    Color Color { get; set; }
}
