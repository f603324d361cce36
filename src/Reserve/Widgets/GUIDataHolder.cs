/*
 * Keeps the value in a component on the object, which the first SetData adds and later ones
 * overwrite.
 */
namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets any object carry one value.</summary>
public sealed class GUIDataHolder : Component
{
    private object? _data;

    public static void SetData(SceneObject target, object? data) => target.GetOrAdd<GUIDataHolder>()._data = data;

    public static object? GetData(SceneObject target) => target.Get<GUIDataHolder>()?._data;
}
