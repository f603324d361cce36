using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>A line in the main screen's table of entries.</summary>
/// <param name="Word">A key. What follows "Entry_" in it is the name of the button.</param>
/// <param name="Icon">A picture below "icons/".</param>
/// <param name="Screen">Where it leads.</param>
/// <param name="SpecialPara">For its gate.</param>
/// <param name="Needs">It stays away unless this holds.</param>
internal sealed record MainEntry(
    string Word, string Icon, Function Gate, RedDotType[] Dots, string? Screen, Action Click, int SpecialPara = 0, bool Needs = true)
{
    public void Fill(Entry entry, EntryRule? rule)
    {
        entry.Object.Name = Word["Entry_".Length..];
        entry.picture.Picture = entry.Stage.Pictures.Find("icons/" + Icon);
        entry.button.SetText(Word, replace: true);
        entry.button.Clicked += Click;
        entry.EndTime = () => rule?.EndTime ?? 0;
        entry.gate.IsOffered = () => Needs && rule?.IsShown != false;
        entry.gate.SetFunction(Gate, SpecialPara);
        entry.unlockTag.SetFunction(Gate);
        entry.redDotItem.SetKinds(Dots);
        entry.Refresh();
    }
}
