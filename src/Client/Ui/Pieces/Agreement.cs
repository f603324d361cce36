namespace Gloamfield.Client.Ui;

/// <summary>
/// What the player has agreed to pay with at one place. Whoever has clicked there for one thing has not agreed to pay with another:
/// when keys have run out and it takes diamonds, the next click only says so.
/// </summary>
public sealed class Agreement
{
    /// <summary>It is free, for a film or for money.</summary>
    public const int Nothing = 0;

    private int? _item;

    /// <param name="item">By its id; none when he has not paid here yet, and sees the price now.</param>
    public void To(int? item) => _item = item;

    /// <summary>Whether a click may take it. If not, the player is told what it takes, and his next click is his answer.</summary>
    public bool Covers(int item)
    {
        var isOther = item != Nothing && _item is { } before && before != item;
        _item = item;
        if (isOther)
        {
            var name = Utils.Text.GetLanguageText(Utils.Table.Load<DRItem>(item)!.Name);
            Utils.UI.OpenUITips(Utils.Text.GetLanguageText("Piece_OtherPrice", name), language: false);
        }

        return !isOther;
    }
}
