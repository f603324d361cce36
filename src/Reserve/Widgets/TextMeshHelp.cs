/*
 * Builds a text on a new child object of the given parent and returns its component, so that the
 * caller can change it later.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Text;

namespace Gloamfield.Reserve.Widgets;

public static class TextMeshHelp
{
    /// <summary>
    /// It must stay a compile-time constant, because it is the default of a parameter.
    /// </summary>
    public const short sortingOrderDefault = 5000;

    /// <summary>A text that floats in the world.</summary>
    public static WorldText CreateWorldText(
        string text, Transform parent, Vector2 localPosition, float fontSize, Color? color = null,
        short sortingOrder = sortingOrderDefault)
    {
        var made = new SceneObject(parent.Object.Stage, "World_Text", parent.Object).Add<WorldText>();
        (made.Transform.LocalPosition, made.SortingLayer, made.Order) = (localPosition, "Front", sortingOrder);
        (made.Text, made.Size, made.Color) = (text, fontSize, color ?? Color.White);
        return made;
    }
}
