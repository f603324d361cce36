namespace Gloamfield.Client.Ui;

/// <summary>
/// On the button of a film that comes in rounds: how many are left, or how long the pause lasts. It only shows; the button's owner
/// asks the limit himself, and calls <see cref="InitInfo"/> after he has counted a film.
/// </summary>
public sealed class AdWatchLimit : ComponentBase
{
    public CountdownCommon countdown = null!;

    /// <summary>Grey while no film may be watched.</summary>
    public Image face = null!;

    /// <summary>What is left of the day's films.</summary>
    public Label? remainTimes;

    public FilmFeature curtype { get; set; }

    public void InitInfo()
    {
        var films = ClientEntry.Global.FilmRounds(curtype);
        var isAllowed = films.Allows(out var pauseEnd);
        Object.Active = films.LeftToday > 0 || curtype == FilmFeature.AchievementLevel;
        face.Grey = isAllowed ? 0 : 1;
        remainTimes?.SetText("PowerBuyRestDiamondTime", films.LeftToday);

        if (pauseEnd > 0)
        {
            countdown.Until(pauseEnd, InitInfo);
            return;
        }

        countdown.CountDown = false;
        var left = Math.Max(0, Math.Min(films.LeftInRound, films.LeftToday));
        countdown.Get<Label>()!.SetText(curtype == FilmFeature.Talent ? "Common_UnlockCount" : "Tips_AchLv_AdCount", left);
    }

    protected override void CpnEnable() => InitInfo();
}
