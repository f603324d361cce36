using Gloamfield.Shared.Schema.Records;

namespace Gloamfield.Client.State;

/// <summary>What has films in rounds.</summary>
public enum FilmFeature { Talent, AchievementLevel, ChapterBox }

/// <summary>A look at one feature's films: a few in a round, a pause after each round, and a most for the day.</summary>
public readonly ref struct FilmRounds
{
    private readonly ref int _today;
    private readonly ref int _inRound;
    private readonly ref long _last;
    private readonly (ConstType Round, ConstType PauseMinutes, ConstType Day) _limits;
    private readonly bool _skipsPauses;

    public FilmRounds(ServerStorageData counts, FilmFeature feature, bool skipsPauses)
    {
        _skipsPauses = skipsPauses;
        switch (feature)
        {
            case FilmFeature.Talent:
                _today = ref counts.TalentAdTotalTimes;
                _inRound = ref counts.TalentAdCdTimes;
                _last = ref counts.LastTalentAdTime;
                _limits = (ConstType.TalentAdTimesLimit, ConstType.TalentAdCd, ConstType.TalentAdTimesMaxLimit);
                break;
            case FilmFeature.AchievementLevel:
                _today = ref counts.AchLevelAdTotalTimes;
                _inRound = ref counts.AchLevelAdCdTimes;
                _last = ref counts.LastAchLevelTime;
                _limits = (ConstType.AchLevelAdTimesLimit, ConstType.AchLevelAdCd, ConstType.AchLevelAdTimesMaxLimit);
                break;
            default:
                _today = ref counts.ChapterBoxAdTotalTimes;
                _inRound = ref counts.ChapterBoxAdCdTimes;
                _last = ref counts.LastChapterBoxAdTime;
                _limits = (ConstType.ChapterBoxAdTimesLimit, ConstType.ChapterBoxAdCd, ConstType.ChapterBoxAdTimesMaxLimit);
                break;
        }
    }

    public int LeftToday => Const.GetTableConst(_limits.Day) - _today;

    public int LeftInRound => Const.GetTableConst(_limits.Round) - _inRound;

    /// <summary>Whether a film may be watched now. A round whose pause is over begins anew.</summary>
    /// <param name="pauseEnd">When the pause ends; 0 when there is none.</param>
    public bool Allows(out long pauseEnd)
    {
        pauseEnd = 0;
        if (LeftToday <= 0)
            return false;
        if (LeftInRound > 0)
            return true;

        var pause = Const.GetTableConst(_limits.PauseMinutes) * 60;
        if (Math.Abs(Utils.TimeHelp.CurTime - _last) < pause && !_skipsPauses) // a time far ahead holds nobody up
        {
            pauseEnd = _last + pause;
            return false;
        }

        _inRound = 0;
        return true;
    }

    /// <summary>As <see cref="Allows"/>, for whoever wants to be called.</summary>
    public bool Check(Action<bool, long>? tell)
    {
        var isAllowed = Allows(out var pauseEnd);
        tell?.Invoke(isAllowed, pauseEnd);
        return isAllowed;
    }

    /// <summary>Counts a film, if one was allowed.</summary>
    public bool Book()
    {
        if (!Allows(out _))
            return false;
        _inRound++;
        _today++;
        _last = Utils.TimeHelp.CurTime;
        return true;
    }
}
