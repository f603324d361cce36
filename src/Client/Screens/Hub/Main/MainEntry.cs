namespace Gloamfield.Client.Screens.Hub;

/// <summary>A line in the main screen's table of entries.</summary>
/// <param name="Word">A key. What follows "Entry_" in it is the name of the button.</param>
/// <param name="Icon">A picture below "icons/".</param>
/// <param name="Until">What its countdown runs to, on the server's clock; 0 for none.</param>
/// <param name="SpecialPara">For its gate.</param>
/// <param name="WordNow">Where what lies behind it changes, the key that fits it now.</param>
internal sealed record MainEntry(
    string Word, string Icon, Function Gate, RedDotType[] Dots, Action Click, Func<long>? Until = null, int SpecialPara = 0,
    Func<string>? WordNow = null)
{
    public void Fill(Entry entry)
    {
        entry.Object.Name = Word["Entry_".Length..];
        entry.picture.Picture = entry.Stage.Pictures.Find("icons/" + Icon);
        entry.button.Clicked += Click;
        entry.Word = WordNow ?? (() => Word);
        entry.EndTime = Until;
        entry.gate.SetFunction(Gate, SpecialPara);
        entry.unlockTag.SetFunction(Gate);
        entry.redDotItem.SetKinds(Dots);
        entry.Refresh();
    }
}
