/*
 * Fills the localization as a single unit of loading. The chosen language's text is parsed first;
 * unless that is English, the English text is then read to fill the gaps, and both paths end in
 * Finish.
 */
namespace Gloamfield.Client.Framework;

/// <summary>Loads the dictionary of the chosen language, and the English one for what it lacks.</summary>
public sealed class ProcedureWorkLanguage : ProcedureWorkBase
{
    private const string ErrorStart = "load language error:";

    protected override void OnEnter()
    {
        var (localization, log) = (ClientEntry.Localization, ClientEntry.Stage!.Log);
        MaxWorkCount = 1;
        LoadText(Definition.DataIndexPath.RuntimeLocalization(), ErrorStart, own =>
        {
            // Cleared only once the new text has been read, so a failed read leaves the old
            // strings in place.
            localization.RemoveAllRawStrings();
            CsvLocalizationHelper.ParseData(localization, own, log);
            if (localization.Language == Language.English)
            {
                Finish();
                return;
            }

            LoadText(Definition.DataIndexPath.Dictionary(Language.English), ErrorStart, english =>
            {
                CsvLocalizationHelper.FillGaps(localization, english, log);
                Finish();
            });
        });

        void Finish()
        {
            ProcedureLoadingView.Instance.Translate();
            // The count reaches 1 of 1 here, which makes WorksIsFinal true.
            IncrementWork();
            Utils.Debugger.Log("load language success!");
        }
    }
}
