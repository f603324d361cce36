using System.Reflection;
using Gloamfield.Client.Battles;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.State;

// The way from a login into the game.
public sealed partial class GlobalComponent
{
    private const float LongestWaitForPrices = 5; // seconds

    private static readonly MethodInfo[] InitialRequests =
    [
        .. typeof(GlobalComponent).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(static method => method.IsDefined(typeof(InitialRequestAttribute)))
            .OrderBy(static method => method.GetCustomAttribute<InitialRequestAttribute>()!.Order),
    ];

    private bool _locksNothing; // no call that begins now, whatever it asks for

    /// <summary>The player's state has been read, and he is in the game.</summary>
    public bool IsInitGame { get; private set; }

    /// <summary>Asks the server for what the player needs, then enters the main scene. The title has locked the screen.</summary>
    public void LoadData(GameConnection connection)
    {
        ReConnectBind(connection);
        ResetData();
        User = connection.Account!.User;
        AccountCreateTime = Utils.TimeHelp.GetServerInfoTimeStamp(User.CreateTime);
        OpenSaveOf(User);
        ChannelLogic.SetAnalyticsUserProperties(AnalyticsUserProperties.block_state, "正常", AnalyticsSetType.user_set);
        ChannelLogic.QueryGoogleProduct();
        Stage.Begin(InitUser);
    }

    public void EnterGame()
    {
        StandaloneGame.Instance!.isLoadData = true;
        UpdateGraphicsQuality();
        ProcedureLoadingView.Instance.Reset(Utils.Table.Load<DRLevel>(Levelid));
        LogicProcedureBase.SetSceneData(Const.Path.ArtScene.SceneMain, Const.Path.LogicScene.SceneMain, typeof(ProcedureMain));
        ClientEntry.Procedure.ChangeState<ProcedureLoadScene>();
    }

    /// <summary>Where the load fails the player has been told why, and can try again from the title.</summary>
    private async Task InitUser()
    {
        try
        {
            if (!await RpcServerInfo(true))
                return;
            timeData.NowDay = DayNow; // should midnight pass during the load, it is all read again
            ChannelLogic.SetUserid(User!.Id);
            ChannelLogic.SetOfferwallUserid(User.Id);
            InitInventoryItem(_connection!.Account!.Wallet);
            if (!await GetAllData(withRecords: true))
                return;
            LastPlayerLevel = (int)_Wallet.Level; // what a settlement from the last run adds is still to be celebrated
            RecoverLevelStart();
            RecoverRevive();
            RecoverDiamondChest();
            RecoverFilms();
            await SendLeftSettlement();
            if (!await SendInitialRequests())
                return;
            await AwaitPrices();

            InitFunction();
            heroModel.Init();
            heroModel.Report();
            ReportLogin();
            CheckUserFrundsEvent();
            SetLastLoginTime();
            RedDotManage.Instance.InitRedDotDict();
            IsInitGame = true;
            EnterGame();
            RecordLogin();
        }
        finally
        {
            StandaloneGame.Instance!.UnLock();
        }
    }

    /// <returns>False when the player's gear did not come. All else is asked for until it does.</returns>
    private async Task<bool> SendInitialRequests()
    {
        _locksNothing = Battle.IsValid(); // the day turns or the line comes back in a fight: the player keeps his stick
        var replies = InitialRequests.Select(request => (Task)request.Invoke(this, null)!).ToList();
        _locksNothing = false;
        await Task.WhenAll(replies);
        UpdateMonthCardPower();
        return _isInventoryWhole;
    }

    /// <summary>The shop shall open with the store's prices, but a store that is silent keeps nobody out.</summary>
    private Task AwaitPrices()
    {
        if (IsOver())
            return Task.CompletedTask;
        var over = new TaskCompletionSource();
        ClientEntry.AsynCondition.AddCondition(IsOver, "prices");
        ClientEntry.AsynCondition.EndCondition(over.SetResult, this);
        return over.Task;

        bool IsOver() =>
            ChannelLogic.QueryGoogleProductTime is var asked && (asked == 0 || Stage.Clock.GameTime > asked + LongestWaitForPrices);
    }

    /// <summary>Reads the player's whole state once more, when it may have changed without a word.</summary>
    /// <returns>False when the server did not answer.</returns>
    private async Task<bool> ReadAgain()
    {
        if (await Reach("", static (client, session) => client.ReadAccountAsync(session)) is not { } account)
            return false;
        InitInventoryItem(account.Wallet);
        var isWhole = await GetAllData(withRecords: false) && await SendInitialRequests();
        heroModel.InitEvolvedDta(); // the privileges of films were read after the talents
        RefreshWalle();
        return isWhole;
    }
}
