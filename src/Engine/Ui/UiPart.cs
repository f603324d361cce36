using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>A component that needs a rectangle on a canvas to work on.</summary>
public abstract class UiPart : Component
{
    public UiRect Rect => Transform as UiRect ?? throw new InvalidOperationException($"{this} needs a UiRect");
}
