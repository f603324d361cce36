namespace Gloamfield.Client.Framework;

/// <summary>Loads the dictionary of the chosen language.</summary>
public sealed class ProcedureWorkLanguage : ProcedureWorkBase
{
    protected override void OnEnter()
    {
        MaxWorkCount = 1;
        LoadText(Definition.DataIndexPath.RuntimeLocalization(), "load language error:", text =>
        {
            ClientEntry.Localization.RemoveAllRawStrings();
            CsvLocalizationHelper.ParseData(ClientEntry.Localization, text, ClientEntry.Stage!.Log);
            ProcedureLoadingView.Instance.Translate();
            IncrementWork();
        });
    }
}
