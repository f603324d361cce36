using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Client.State;

// How far the player has come in the tutorial.
public sealed partial class GlobalComponent
{
    /// <summary>The steps that he has finished.</summary>
    public GuideDataObject guideData { get; private set; } = new();

    public void SaveGuideIds() => WriteRecord(GuideKey, guideData);
}
