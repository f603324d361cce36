namespace Gloamfield.Client.Screens.Events;

/// <summary>A chest of the Special of the Day, to be taken as it is or twice for a film.</summary>
public sealed class DailyChallengeDouble : UIDisplay<Utils.UIParameter.DailyChallengeDouble>
{
    public RewardStrip itemlist = null!;
    public UILogicButton claim = null!;
    public UILogicButton film = null!;

    public void OnClickReceiveBnt() => Claim(0);

    public void OnClickAdReceiveBnt() => Film.Before(SDKDefine.AdType_ChallengeBoxDouble, () => Claim(1));

    protected override void OnInitDisplay()
    {
        claim.Clicked += OnClickReceiveBnt;
        film.Clicked += OnClickAdReceiveBnt;
        itemlist.Show(DisplayData.dic);
    }

    private void Claim(int films)
    {
        DisplayData.btnCallBack?.Invoke(films);
        CloseSelf();
    }
}
