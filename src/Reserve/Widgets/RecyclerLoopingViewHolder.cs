using Gloamfield.Engine;

namespace Gloamfield.Reserve.Widgets;

/// <summary>On a row of an endless list: its background has another colour while it is the one in the middle.</summary>
public sealed class RecyclerLoopingViewHolder : Component
{
    private const float FadeSeconds = 0.1f;

    public Image BackgroundImage = null!;
    public Color selectedColor = Color.White;
    public Color nonSelectedColor = Color.White;

    private bool? _isSelected;

    protected override void OnUpdated(float seconds)
    {
        var list = Object.GetAbove<ListView>()!;
        var isSelected = list.IndexOf(Object) == list.MiddleIndex;
        if (isSelected == _isSelected)
            return;

        _isSelected = isSelected;
        Stage.Tweens.Kill(this);
        Stage.Tweens.Tint(BackgroundImage, isSelected ? selectedColor : nonSelectedColor, FadeSeconds).OwnedBy(this);
    }
}
