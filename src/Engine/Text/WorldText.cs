namespace Gloamfield.Engine.Text;

/// <summary>A text that belongs to the world: a number over a head, a sign. Its alignment is around its object's place.</summary>
public sealed class WorldText() : TextDrawable(isCrisp: false);
