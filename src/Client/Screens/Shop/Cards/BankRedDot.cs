namespace Gloamfield.Client.Screens.Shop;

/// <summary>The piggy bank is full and can be broken.</summary>
public sealed class BankRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Bank;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsBank();
}
