using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Reserve.Hub;

/// <summary>Ways to steer the main screen and what it opens that nothing needs so far.</summary>
public static class HubHandles
{
    private const float HiddenPagesEnd = -600;

    extension(GuideComponent guide)
    {
        /// <summary>Tells a step that its control was used in some other way than by a click through the overlay.</summary>
        public void ExternalEventClick(int id)
        {
            if (id >= 1)
                guide.ClickGuideTargetEvent?.Invoke(id);
        }

        /// <summary>Whether a place on the canvas belongs to the page that is shown: the others wait far to the left.</summary>
        public bool InPageView(float x) => x > HiddenPagesEnd;
    }

    extension(TalentPrefabItem)
    {
        /// <summary>The first step whose key talent has the number that the key track has reached, or 0.</summary>
        public static int GetKeyID()
        {
            var reached = ClientEntry.Global._EvolveInfo.Special;
            return Utils.Table.LoadAll<DREvolved>().FirstOrDefault(row => row.KeyEVO == reached)?.Id ?? 0;
        }
    }

    extension(UIMenu)
    {
        /// <summary>Logs in as a guest at once, whatever is known of the server.</summary>
        public static void VisitorTestEnter() => Utils.Game.VisitorLogin();
    }

    /// <summary>Points to what the player has of something.</summary>
    /// <param name="type">3 for diamonds, 4 for gold, 0 for energy; others have no counter.</param>
    public static void PlayAnimation(this TopPrefab top, int type)
    {
        var counter = type switch { 3 => top.gems, 4 => top.gold, <= 0 => top.power, _ => null };
        counter?.PlayAnimation();
    }

    /// <summary>For a list that tells which row is in the middle: at any chest, the next one to claim is described anew.</summary>
    public static void SelectModels(this UIChapterBox chests, int index)
    {
        if (index >= 1 && index <= ClientEntry.Global.chapterList.Count)
            chests.UpdateData();
    }

    /// <summary>Has the shop look again while a screen still lies above it. It does so by itself when that closes.</summary>
    public static void RefreshGoldShop(this UIMain main) => ((ShopPage)main.pages[(int)UIMain.PageType.Shop]).RefreshGoldShop();
}
