using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The levels that can be played a few times each day for what they drop: Pet Island and the Gilded Garden.</summary>
public sealed class UIEverydayActivities : UIDisplay
{
    public EverydayActivitiesPrefab island = null!;
    public EverydayActivitiesPrefab garden = null!;

    public void RefreshData(DailyInfo info)
    {
        island.UpdateViews(Function.PetActivity);
        garden.UpdateViews(Function.DailyGoldLevel);
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.DailyActivities);
        this.Listen(() => GlobalComponent._DailyInfoUpdate += RefreshData, () => GlobalComponent._DailyInfoUpdate -= RefreshData);
        RefreshData(ClientEntry.Global._DailyInfo);
    }
}
