/*
 * Asks the server for limited offers when the main screen opens, then queues itself as a pop-up.
 * When its turn comes, Open marks the timely offers as shown and splits them into choices and
 * others. The ids and the window count live in the global state, so they outlast this rule's
 * screen.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Asks for new offers whenever the main screen opens. Each shows itself once a run, and their window twice at most.</summary>
public sealed class LimitGiftPopUp : PopUpRule, IMainOpening
{
    private const int MostWindows = 2;

    public override UIMain.PopUI Kind => UIMain.PopUI.LimitedGift;

    public override bool IsDue => Global.OpenLimitGiftTimes < MostWindows
        && Global.ListedOffers.Any(static offer => offer.IsTimely && !Global.LimitGiftsId.Contains(offer.Row.Id));

    private static GlobalComponent Global => ClientEntry.Global;

    public void OnMainOpened(UIMain main)
    {
        // Skips the request when offline, or when no offer row has an unlock level below the
        // player's level.
        if (!Global.IsOffline && Table.LoadAll<DRLimitGift>().Any(static row => row.UnlockLevel < Global.LevelNow))
            CheckLimitGift(main);
    }

    public override void Open(UIMain main) => OnClickLimitedGiftBag(main);

    private void CheckLimitGift(UIMain main) => main.Stage.Begin(() => Global.CreateLimitGift(() =>
    {
        // The answer can arrive after this main screen has been replaced, and then nothing may be
        // pushed on it.
        if (UIMain.Current != main)
            return;
        main.limit1.Get<Entry>()!.Refresh();
        main.PushOpenUI(this);
    }));

    /// <summary>Choices come first.</summary>
    private static void OnClickLimitedGiftBag(UIMain main)
    {
        // Add comes last, so an offer that is not timely stays unmarked and can still show later.
        // ToLookup runs the filter once and at once; running it again would find nothing new.
        var fresh = Global.ListedOffers.Where(static offer => offer.IsTimely && Global.LimitGiftsId.Add(offer.Row.Id))
            .ToLookup(static offer => offer.IsChoice, static offer => offer.Gift);
        // Runs directly or as the callback of the choice window. A lookup gives an empty group for
        // a missing key, so no others means an empty list.
        void ShowOthers() => ShowLimitList(main, [.. fresh[false]]);
        if (fresh.Contains(true))
            UI.OpenUI(PrefabUI.UIOptionalPacks, new UIParameter.UIOptionalPacks { giftlist = [.. fresh[true]], _callBack = ShowOthers });
        else
            ShowOthers();
    }

    private static void ShowLimitList(UIMain main, List<LimitGift> gifts)
    {
        if (gifts.Count == 0)
            return;
        main.SetPopUITime();
        // Counts only the window opened here; the window of choices leaves the count as it is.
        Global.OpenLimitGiftTimes++;
        UI.OpenUI(PrefabUI.UILimitedGiftBag, new UIParameter.UILimitedGiftBag { giftlist = gifts });
    }
}
