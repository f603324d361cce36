using Gloamfield.Client.Platform;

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
    public void ReportParticipation(int kind, string name)
    {
        if (!GetActivityParticipateState(kind))
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.activity_participate, ("activity_name", name));
        AddActivityParticipates(kind);
    }
}
