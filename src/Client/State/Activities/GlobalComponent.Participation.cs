using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.State;

// That the player takes part in a kind of activity or offer is reported once.
public sealed partial class GlobalComponent
{
    public bool GetActivityParticipateState(int _activetype) => saveData.activityParticipates.Contains(_activetype);

    public void AddActivityParticipates(int _activetype)
    {
        if (GetActivityParticipateState(_activetype))
            return;
        saveData.activityParticipates.Add(_activetype);
        Save();
    }

    /// <summary>He has just taken part, and the server has agreed.</summary>
    public void ReportParticipation(Participation kind)
    {
        if (!GetActivityParticipateState((int)kind))
            ChannelLogic.GoogleEvent(GoogleRecordPoint.activity_participate, ("activity_name", NameOf(kind)));
        AddActivityParticipates((int)kind);
    }

    private static string NameOf(Participation kind) => kind switch
    {
        Participation.MonthCard => ReportedName.Card,
        Participation.Fund => ReportedName.Fund,
        Participation.Baskets => ReportedName.Baskets,
        Participation.Bank => ReportedName.Bank,
        Participation.FirstWeek => ReportedName.FirstWeek,
        Participation.Tasks => ReportedName.Tasks,
        _ => ReportedName.SignIn,
    };
}
