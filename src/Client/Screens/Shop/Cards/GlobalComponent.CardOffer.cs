namespace Gloamfield.Client.State;

// Once a day the super card is offered in place of a film.
public sealed partial class GlobalComponent
{
    /// <param name="_callbackCancel">Asks for the film again.</param>
    /// <returns>Whether the offer has opened, so that the film has to wait.</returns>
    public bool IsFirstWatchAds(Action _callbackCancel)
    {
        if (Utils.UI.IsOpen(Const.Path.PrefabUI.UIBattle) || !Utils.TimeHelp.AnotherDay(saveData.isFirstWatchAds))
            return false;
        if (!FuncUnLock(TableDefine.Function.MonthCard) || SuperCardRow is not { } card || RunningCard(card.Id) != null)
            return false;
        OpenMonthCardsTips(_callbackCancel);
        return true;
    }

    public void OpenMonthCardsTips(Action _callbackCancel)
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMonthCardTips, new Utils.UIParameter.UIMonthCardTips { _callBack = _callbackCancel });
        saveData.isFirstWatchAds = Utils.TimeHelp.CurTime;
        Save();
    }
}
