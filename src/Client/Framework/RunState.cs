using Gloamfield.Client.Net;

namespace Gloamfield.Client.Framework;

/// <summary>
/// What stands behind the client's static properties, each explained where it is offered. A new game begins with a new one, so that
/// nothing of the last game is left in a process that runs several.
/// </summary>
internal sealed class RunState
{
    public long CurTime;
    public bool FirstEnter = true;
    public bool RecommendReward;
    public bool OpenNewBie;
    public int OpenLimitGiftTimes;
    public HashSet<int> LimitGiftsId = [];
    public bool HighValueADUser;
    public bool HighValueCountry;
    public Utils.UI.FightUIState FightUIState;
    public Utils.Game.BattleReturnPage ReturnPage;
    public AccountInfo? Account;
    public string ServerHost = "";
    public int ServerPort;
    public string AnnouncementUrl = "";
    public string ServerStateUrl = "";
    public float QueryGoogleProductTime;
    public AnalyticsEvent.EquipUpdateType EquipEventType;
    public string ResReason = SDKDefine.CR_Game;
    public string ItemReason = SDKDefine.CR_Game;
    public string EquipReason = SDKDefine.CR_Game;
}
