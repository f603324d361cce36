namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets a <see cref="RatioRect"/> cover its parent in the shape of its picture.</summary>
public sealed class UIBackGroundScale : Component
{
    protected override void OnStarted()
    {
        if (Get<Image>() is not { } image)
            Utils.Debugger.LogError(Utils.Engine.GetFullName(Object) + " UIBackGroundScale 必须同时有Image组件 (it needs an Image beside it)");
        else if (image.Picture is { Size: var size } && Transform is RatioRect rect)
            (rect.Covers, rect.Ratio) = (true, size.X / size.Y);
    }
}
