using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Client.State;

// How far the player has come in the tutorial.
public sealed partial class GlobalComponent
{
    /// <summary>The steps that he has finished.</summary>
    public GuideDataObject guideData { get; private set; } = new();

    /// <summary>Whether a step is finished. One that only this machine knows of goes to the server now.</summary>
    public bool GuideComplete(int id)
    {
        if (saveData.guideIds.Contains(id))
            KeepGuide(id);
        return guideData.guideIds.Contains(id);
    }

    /// <summary>A step is finished, and is never shown again.</summary>
    /// <param name="name">What it is reported as.</param>
    public void SetGuideID(int id, string name)
    {
        if (GuideComplete(id))
            return;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.guide_completed, ("guide_name", name), ("guide_id", $"{id}"));
        KeepGuide(id);
    }

    public void SaveGuideIds() => WriteRecord(GuideKey, guideData);

    // For testers

    public void GMAddGuide(int id) => KeepGuide(id);

    public void GMDeleteGuide(int id)
    {
        if (guideData.guideIds.Remove(id))
            SaveGuideIds();
    }

    public void GMClearAllGuide()
    {
        guideData.guideIds.Clear();
        SaveGuideIds();
    }

    private void KeepGuide(int id)
    {
        if (guideData.guideIds.Contains(id))
            return;
        guideData.guideIds.Add(id);
        SaveGuideIds();
    }
}
