namespace Gloamfield.Engine.Ui;

/// <summary>A component that knows how large it wants to be: a text, a picture. Rectangles without a given size ask it.</summary>
public interface IContent
{
    float WantedWidth { get; }

    /// <param name="width">The width that it will have.</param>
    float WantedHeight(float width);
}
