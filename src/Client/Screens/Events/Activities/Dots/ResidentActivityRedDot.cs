namespace Gloamfield.Client.Screens.Events;

/// <summary>Something waits in one of the four activities.</summary>
public sealed class ResidentActivityRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ResidentActivity;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ResidentActivityRedDot();
}
