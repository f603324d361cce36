namespace Gloamfield.Client.Platform;

/// <summary>What the desktop shows in place of a store's checkout. It says that no money is taken.</summary>
public sealed class UIPracticeStore : UIDisplay<UIPracticeStore.Checkout>
{
    public Image productPicture = null!;
    public Label productLabel = null!;
    public Label priceLabel = null!;
    public UILogicButton CancelBtn = null!;
    public UILogicButton ConfirmBtn = null!;

    private bool _isConfirmed;

    protected internal override bool WaitsItsTurn => true;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        productPicture.Picture = Stage.Pictures.Find(DisplayData.Picture);
        productLabel.Text = DisplayData.Product;
        priceLabel.Text = DisplayData.Price;
        CancelBtn.Clicked += CloseSelf;
        ConfirmBtn.Clicked += () =>
        {
            _isConfirmed = true;
            CloseSelf();
        };
    }

    protected override void OnDestoryDisplay() => DisplayData.Answered(_isConfirmed);

    /// <param name="Product">As the player reads it, like the price.</param>
    /// <param name="Answered">Hears whether he confirmed, however the box closes.</param>
    public sealed record Checkout(string Picture, string Product, string Price, Action<bool> Answered);
}
