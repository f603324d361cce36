namespace Gloamfield.Client.Screens.Shop;

/// <summary>A chest's promise in words, above a bar that fills on the way to it.</summary>
public sealed class PityLine : ComponentBase
{
    public Label words = null!;
    public Bar bar = null!;

    /// <param name="key">Takes the draws that are left.</param>
    public void Show(string key, Guarantee promise)
    {
        words.SetText(key, promise.Left);
        bar.Amount = 1 - (float)promise.Left / promise.Draws;
    }
}
