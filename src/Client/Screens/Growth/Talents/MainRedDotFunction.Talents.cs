namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>The next talent of either track can be paid for.</summary>
    public bool IsTalentRedDot() => Global.FuncUnLock(Function.Talent) && Utils.Table.LoadAll<DREvolved>()
        .Any(static row => Global.IsTalentDue(row, isKey: false) || Global.IsTalentDue(row, isKey: true));
}
