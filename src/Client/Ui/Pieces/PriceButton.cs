using Gloamfield.Engine;

namespace Gloamfield.Client.Ui;

/// <summary>A button that says what something costs. It can be pressed in every state, so that its screen can say why not.</summary>
public sealed class PriceButton : UiPart
{
    private const string Small = "small-";

    private static readonly Color TooDear = Color.Parse("#ff6a70");

    public UILogicButton button = null!;
    public CountdownCommon coolDown = null!;
    public Label oldPrice = null!;
    public Label usesLeft = null!;
    public SceneObject redDot = null!;

    private int? _takes; // an item by its id; none while it only says why not

    /// <summary>Its face while it has a price, as Ui/Button names them.</summary>
    public string Kind { get; set; } = "";

    public Action? OnClick { get; set; }

    /// <summary>The player is asked anyway, before this button or after it, so no click is held back.</summary>
    public bool IsAsking { get; set; }

    public Agreement Agreement { get; } = new();

    /// <summary>What it says now.</summary>
    public string Text => button.textLabel!.Text;

    public void ShowFree() => Show("claim", null, Utils.Text.GetLanguageText("Cost_Free"));

    /// <param name="text">"Free" unless given.</param>
    public void ShowFilm(string? text = null) => Show("video", "icons/video", text ?? Utils.Text.GetLanguageText("Cost_Free"));

    /// <summary>A price in gold, diamonds or any other item; red when the player holds less.</summary>
    public void ShowCost(int itemId, long price, long held = long.MaxValue) =>
        Show(null, IconOf(itemId), Utils.FormatCount(price), held < price, itemId);

    /// <summary>Such as 2/1 keys.</summary>
    public void ShowHeld(int itemId, long held, long needed) => Show(null, IconOf(itemId), $"{held}/{needed}", held < needed, itemId);

    /// <param name="price">With its currency's sign.</param>
    public void ShowMoney(string price) => Show(null, null, price);

    public void ShowSoldOut() => ShowWord(Utils.Text.GetLanguageText("Piece_SoldOut"));

    /// <summary>Grey, with the reason why there is nothing to buy.</summary>
    public void ShowWord(string text) => Show("disabled", null, text, takes: null);

    /// <summary>Grey, counting down to a moment on the server's clock.</summary>
    public void ShowCoolDown(long end, Action? ended = null)
    {
        Show("disabled", "icons/time", "", takes: null);
        coolDown.Until(end, ended);
    }

    /// <summary>Struck out before the price, until another state is shown.</summary>
    public void SetOldPrice(string? price) => oldPrice.Show(price);

    /// <summary>On a badge, until another state is shown.</summary>
    public void SetUsesLeft(int uses) => usesLeft.ShowWithin($"{uses}");

    protected override void OnWoken() => button.Clicked += Press;

    private static string? IconOf(int itemId) => Utils.Table.Load<DRItem>(itemId)?.Icon;

    private void Press()
    {
        if (IsAsking || _takes is not { } item || Agreement.Covers(item))
            OnClick?.Invoke();
    }

    private void Show(string? face, string? icon, string text, bool isShort = false, int? takes = Agreement.Nothing)
    {
        _takes = takes;
        var kind = face == null ? Kind : Kind.StartsWith(Small, StringComparison.Ordinal) ? Small + face : face;
        button.face!.Picture = Stage.Pictures.Find("ui/button-" + kind);
        button.Icon = icon == null ? null : Stage.Pictures.Find(icon);
        button.textLabel!.Text = text;
        button.textLabel.Color = isShort ? TooDear : Color.White;
        coolDown.CountDown = false;
        oldPrice.Show(null);
        usesLeft.ShowWithin(null);
    }
}
