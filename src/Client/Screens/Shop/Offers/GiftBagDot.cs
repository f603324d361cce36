namespace Gloamfield.Client.Screens.Shop;

/// <summary>A basket can be had for a film; its parameter is a <see cref="GiftBagType"/>.</summary>
public sealed class GiftBagDot : RedDotBase
{
    public override RedDotType Type => RedDotType.GiftBag;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsGiftBagRedDot(para);
}
