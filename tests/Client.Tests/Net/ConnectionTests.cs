/*
 * Runs the client's connection against a real server through login, loss, return, logout and
 * change of identity. Most of the shorter tests use ConnectedGame, where the test itself logs in
 * and can stop the server; those that need screens or a battle use TestGame. NetState tells where
 * the connection stands: Normal, Reconnect while it tries by itself, Disconnect once the player
 * has to decide. Progress is awaited by stepping the game until a condition holds, and what must
 * not happen is checked after further steps.
 */
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Server;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Net.InitController.DisconnectState;

namespace Gloamfield.Client.Tests.Net;

/// <summary>The game's connection against a real server.</summary>
public class ConnectionTests
{
    [Fact]
    public void A_visitor_logs_in_and_calls()
    {
        using var game = new ConnectedGame();

        var connection = game.LogIn();
        Assert.True(game.Wait(ClientEntry.Global.RpcServerInfo(true)));
        // The server's clock stands still while the client's may run on, hence the tolerance of a
        // second.
        Assert.Equal(game.Clock.Now.ToUnixTimeSeconds(), Utils.TimeHelp.CurTime, tolerance: 1.0);

        var levels = game.Wait(ClientEntry.Global.Ask(GlobalComponent.C_SMsg.RpcLevelInfo));

        Assert.Equal(1, levels!.LevelNow);
        Assert.Equal(connection.Session!.UserId, connection.Account!.User.Id);
        // The login does not wait for the socket, which connects a little later.
        game.RunUntil(() => connection.Socket!.IsConnected);
        Assert.False(game.IsLocked);
    }

    [Fact]
    public void The_login_leads_into_the_main_scene()
    {
        using var game = new ConnectedGame();
        ClientEntry.Procedure.ChangeState<ProcedureLoadTableLanguage>();
        game.RunUntil(() => Utils.UI.IsOpen(Const.Path.PrefabUI.UIMenu));

        ((UIMenu)Utils.UI.FindUI(Const.Path.PrefabUI.UIMenu)!).OnClickEnterGame(); // else the title would soon log in as well
        // The lock covers the time from the click until the scene begins to load.
        Assert.True(game.IsLocked);
        game.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureLoadScene);
        Assert.False(game.IsLocked);
        game.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMain);

        Assert.NotNull(ClientEntry.Global.User);
        Assert.NotEqual(0, Utils.TimeHelp.CurTime);
    }

    [Fact]
    public void The_next_start_takes_up_the_session()
    {
        using var game = new ConnectedGame();
        var first = game.LogIn().Session!;

        var second = game.LogIn().Session!;

        Assert.NotSame(first, second);
        // The session object is new, but the same refresh token shows that the old session was
        // continued and no other one opened.
        Assert.Equal(first.RefreshToken, second.RefreshToken);
        game.Wait(ClientEntry.Global.RpcServerAsync(GlobalComponent.C_SMsg.rpc_get_evolve, ""));
    }

    [Fact]
    public void A_session_that_the_server_has_forgotten_does_not_lock_the_player_out()
    {
        using var game = new ConnectedGame();
        var first = game.LogIn().Session!;
        // The server has to be down while its files are deleted, and it starts again with an empty
        // database.
        game.StopServer();
        game.ForgetServer();
        game.StartServer();

        Assert.NotEqual(first.UserId, game.LogIn().Session!.UserId); // the server knows nobody any more
        Assert.Empty(game.Front.Tips);
    }

    [Fact]
    public void A_lost_connection_comes_back_by_itself()
    {
        using var game = new ConnectedGame();
        var connection = game.LogIn();
        game.RunUntil(() => connection.Socket!.IsConnected);

        game.StopServer();
        game.RunUntil(() => ClientEntry.initController.NetState == Reconnect);
        // The state changes first; one more step gives the screen time to show the lock.
        game.Stage.Step();
        Assert.True(game.IsLocked);

        game.StartServer();
        game.RunUntil(() => ClientEntry.initController.NetState == Normal);
        Assert.False(game.IsLocked);
        game.Wait(ClientEntry.Global.RpcServerAsync(GlobalComponent.C_SMsg.rpc_get_evolve, ""));
        game.RunUntil(() => connection.Socket!.IsConnected);
    }

    [Fact]
    public void A_game_that_has_slept_knows_the_time_once_it_is_connected_again()
    {
        using var game = new TestGame();
        // Sets the client's clock back 5 * 3600 = 18000 seconds, as if it had stood still during
        // sleep. Only a fresh reading of the server's time can bring it within the tolerance
        // below.
        Utils.TimeHelp.GetServerTime(Utils.TimeHelp.CurTime - 5 * 3600);

        ClientEntry.initController.Reconnect("Socket Close");
        game.WaitUntil(() => ClientEntry.initController.NetState == Normal);
        game.Settle();

        Assert.Equal(game.Now.ToUnixTimeSeconds(), Utils.TimeHelp.CurTime, tolerance: 5.0);
    }

    [Fact]
    public void What_is_read_again_during_a_battle_leaves_the_player_his_stick()
    {
        using var game = new TestGame();
        game.StartBattle();
        // Kept to recognise the new reading: the level info counts as read again once another
        // object stands in its place.
        var before = game.Global._LevelInfo;

        ClientEntry.initController.Reconnect("Socket Close");
        game.WaitUntil(() =>
        {
            // Checked on every step, because a lock of a single step would already take the stick
            // from the player's hand.
            Assert.False(StandaloneGame.Instance!.waitLock.blocker.Active);
            return game.Global._LevelInfo != before && game.Global.RequestsUnderWay == 0;
        });
    }

    [Fact]
    public void Whoever_logs_out_while_the_server_is_asked_loses_nothing_and_is_not_held_up()
    {
        using var game = new TestGame();
        // Three hundred changes to the player's record shortly before the logout; they have to be
        // there after the next login.
        for (var films = 0; films < 300; films++)
            game.Global.AddTurnTableADCount();
        // Begun without waiting for it, so that the logout comes while the request is still under
        // way.
        game.Stage.Begin(() => game.Global.RpcServerInfo(false));

        ClientEntry.initController.LoginOut(restart: true);
        game.Click(game.WaitFor<UIAccountLogin>().guest);
        game.WaitUntil(() => game.Global.IsInitGame, atMost: 60);

        Assert.Equal(300, game.Global.storageData.turnTableAccAdCount);
        Assert.Empty(game.Tips);
    }

    /// <summary>
    /// Holds back the answer to a reading and starts a call after it. If the call could finish
    /// first, the late reading would put older values over those the call has changed.
    /// </summary>
    [Theory]
    [InlineData("/account")]
    [InlineData("/storage")]
    public void What_is_read_never_comes_later_than_what_a_call_has_changed_since(string reading)
    {
        using var game = new ConnectedGame();
        using var line = BadLine.LogIn(game);
        var (client, session) = (ClientEntry.Global._connection!.Client!, ClientEntry.Global._connection.Session!);

        line.HoldsAnswersTo = reading;
        // The reading has to start before the call, or there would be nothing for the call to wait
        // for.
        Task read = reading == "/account"
            ? client.ReadAccountAsync(session)
            : client.ListObjectsAsync(session, "user", session.UserId, 100);
        var call = client.CallAsync(session, GlobalComponent.C_SMsg.rpc_get_energe_info, "");
        for (var steps = 0; steps < 50; steps++)
        {
            // The line works in real time, so the 50 turns give the call half a second in which it
            // could wrongly complete.
            Thread.Sleep(10);
            game.Stage.Step();
            Assert.False(call.IsCompleted);
        }

        line.HoldsAnswersTo = null;
        game.Wait(call);
        // Not awaited on purpose: once the call is done, the reading before it has to be done as
        // well.
        Assert.True(read.IsCompleted);
    }

    [Fact]
    public void After_five_tries_the_player_decides()
    {
        using var game = new ConnectedGame();
        game.LogIn();
        game.StopServer();

        game.RunUntil(() => ClientEntry.initController.NetState == Disconnect);
        // The lock has to be gone by now, or the player could not answer the question.
        Assert.False(game.IsLocked);
        Assert.Equal("Tips_NetFail", game.Front.Question);

        // The server is back before the answer, so the tries that the consent sets off can
        // succeed.
        game.StartServer();
        game.Front.SayYes();
        game.RunUntil(() => ClientEntry.initController.NetState == Normal);
    }

    [Fact]
    public void Whoever_leaves_a_battle_before_he_could_be_asked_is_connected_again()
    {
        using var game = new TestGame();
        game.StartBattle();
        // Going back opens the pause page, and its button opens the message box that stays on the
        // screen during the loss.
        game.Back();
        game.Click(game.WaitFor<UIBattle>().pausePage.ReturnBtn);
        var leave = game.WaitFor<UIMessageBox>().CancelBtn; // the other question has to wait behind this one

        var port = GameConstants.ServerPort;
        GameConstants.SetServer("127.0.0.1", port: 1);
        // Breaks the connection that still leads to the real port, so the way back has to use the
        // new address, where the tries fail.
        game.Global._connection!.Client!.Dispose();
        ClientEntry.initController.Reconnect("Socket Close");
        game.WaitUntil(() => ClientEntry.initController.NetState == Disconnect, atMost: 60);
        GameConstants.SetServer("127.0.0.1", port); // it is back, but nobody tries any more
        game.Click(leave);

        // No consent is given here; leaving the battle alone has to set off the new attempt.
        game.WaitUntil(() => ClientEntry.initController.NetState == Normal);
    }

    [Fact]
    public void However_often_the_connection_has_come_back_the_next_loss_has_all_its_tries()
    {
        using var game = new ConnectedGame();
        var connection = game.LogIn();
        game.RunUntil(() => connection.Socket!.IsConnected);

        // Eight losses are more than the tries that one loss is granted. If a successful return
        // did not start the count afresh, a later round would end in Disconnect.
        for (var loss = 1; loss <= 8; loss++)
        {
            ClientEntry.initController.Reconnect("Socket Close");
            game.RunUntil(() => ClientEntry.initController.NetState != Reconnect);
            // The round stands on both sides only so that a failure names it.
            Assert.Equal((loss, Normal), (loss, ClientEntry.initController.NetState));
        }
    }

    /// <summary>
    /// Logs out in the middle of the tries and again after they have been given up; neither state
    /// may outlive the account.
    /// </summary>
    [Theory]
    [InlineData(Reconnect)]
    [InlineData(Disconnect)]
    public void A_loss_ends_with_the_account_that_is_left(InitController.DisconnectState state)
    {
        using var game = new ConnectedGame();
        game.LogIn();
        game.StopServer();
        game.RunUntil(() => ClientEntry.initController.NetState == state);

        ClientEntry.initController.LoginOut(restart: false);
        // A minute gives a try that is still waiting its chance to run, which could otherwise lock
        // the screen or log an error unseen.
        game.Stage.Run(seconds: 60);

        Assert.Equal((Normal, false, 0), (ClientEntry.initController.NetState, game.IsLocked, game.Errors.Count));
    }

    [Fact]
    public void Two_games_in_one_session_do_not_fight_over_the_socket()
    {
        using var game = new ConnectedGame();
        var connection = game.LogIn();
        game.RunUntil(() => connection.Socket!.IsConnected);
        var triesToWinItBack = 0;
        // A socket taken over by another client must not report itself as closed, although
        // IsConnected turns false. The count therefore has to stay at 0.
        connection.Socket!.Closed += () => triesToWinItBack++;
        using var other = new GameClient("http", GameConstants.ServerHost, GameConstants.ServerPort, "");

        // Begun and not awaited, as the first game has to be stepped on meanwhile to notice the
        // takeover.
        game.Stage.Begin(() => other.Socket.ConnectAsync(connection.Session!, TimeSpan.FromMinutes(1)));
        game.RunUntil(() => !connection.Socket.IsConnected);

        Assert.NotNull(game.Wait(ClientEntry.Global.Ask(GlobalComponent.C_SMsg.RpcLevelInfo)));
        game.Stage.Run(seconds: 1);
        Assert.Equal((0, Normal), (triesToWinItBack, ClientEntry.initController.NetState));
    }

    /// <summary>
    /// The first content holds the piece as an object, the second as a string with the same JSON
    /// escaped inside it. Both have to end as a piece with uid "7" and level 4.
    /// </summary>
    [Theory]
    [InlineData("""{"any":{"uid":"7","cid":310101,"lvl":4}}""")]
    [InlineData("""{"any":"{\"uid\":\"7\",\"cid\":310101,\"lvl\":4}"}""")]
    public void A_pushed_message_is_an_object_or_a_text_that_holds_one(string content)
    {
        using var game = new TestGame();

        game.Global.updateEquip(content);

        Assert.Contains(game.Global.EquipList, static piece => piece is { uid: "7", Level: 4 });
    }

    [Fact]
    public void A_call_without_a_login_starts_the_way_back()
    {
        using var game = new ConnectedGame();
        game.LogIn();
        ClientEntry.initController.LoginOut(restart: false);

        // The call gives null and does not throw, and the state below shows that it has asked for
        // a connection.
        Assert.Null(game.Wait(ClientEntry.Global.RpcServerAsync(GlobalComponent.C_SMsg.rpc_get_evolve, "")));

        Assert.Equal(Reconnect, ClientEntry.initController.NetState);
        Assert.Equal(LoginType.Select, InitController.GetLoginType());
    }

    [Fact]
    public void A_new_identity_leads_to_the_account_of_the_device()
    {
        using var game = new ConnectedGame(withIdentities: true);
        var visitor = game.LogIn().Session!.UserId;

        game.SignInWithGoogle("true:ann@ann");
        Assert.Equal(visitor, game.LogIn().Session!.UserId);
        Assert.Equal(LoginType.Google, InitController.GetLoginType());

        // The login does not wait until the identity is linked, so this logs in again and again
        // until the account read with it shows the Google id.
        game.RunUntil(() => game.Wait(ClientEntry.initController.Login(true)).Account!.User.GoogleId == "ann");
    }

    [Fact]
    public void A_Game_Center_account_leads_to_the_account_of_the_device()
    {
        using var game = new ConnectedGame(withIdentities: true);
        var visitor = game.LogIn().Session!.UserId;
        InitController.curAccount = new AccountInfo(AccountType.IOS, ConnectedGame.GameCenterProof("ann"));

        var connection = game.LogIn();
        Assert.Equal(visitor, connection.Session!.UserId);
        Assert.Equal(LoginType.IOS, InitController.GetLoginType());

        // The account is linked some time after the login, so the server is asked until the proof
        // leads to the visitor's account.
        game.RunUntil(() => Bound() == visitor);

        string? Bound()
        {
            try
            {
                // With create set to true this question would itself make an account for the proof
                // and spoil the result.
                return game.Wait(connection.Client!.LogInByGameCenterAsync(ConnectedGame.GameCenterProof("ann"), create: false)).UserId;
            }
            catch (GameClientException)
            {
                // An identity that is not yet linked is refused, which here only means to ask
                // again.
                return null;
            }
        }
    }

    [Fact]
    public void News_of_the_account_are_heard_once()
    {
        using var game = new ConnectedGame(withIdentities: true);
        var connection = game.LogIn();
        ClientEntry.Global.RegisterGameNotice(); // as the login did already
        var heard = new List<GameUser>();
        GlobalComponent.UserUpdate += heard.Add;

        game.Stage.Begin(() => connection.Client!.LinkGoogleAsync(connection.Session!, "true:ann"));
        game.RunUntil(() => heard.Count > 0);
        // One more second, in which a notice delivered twice would arrive.
        game.Stage.Run(seconds: 1);

        // The event is static and would go on calling this list in later tests.
        GlobalComponent.UserUpdate -= heard.Add;
        Assert.Equal("ann", Assert.Single(heard).GoogleId);
    }

    /// <summary>
    /// The limit lies at 600 seconds: with exactly 600 left the session stays, with 599 it is
    /// renewed. The third case moves the game's calendar 200 hours, 720000 seconds, ahead, which
    /// must not count against the session.
    /// </summary>
    [Theory]
    [InlineData(600, 0, false)]
    [InlineData(599, 0, true)]
    [InlineData(600, 200, false)] // the testers' calendar is past its end
    public void A_session_is_renewed_before_it_ends(int secondsLeft, int hoursAhead, bool isRenewed)
    {
        using var game = new ConnectedGame();
        StandaloneGame.Instance!.HoursAhead = hoursAhead;
        var session = game.LogIn().Session!;
        var end = session.ExpireTime;
        // The server's time moves on an hour, so that a renewed session ends visibly later than
        // the old one.
        game.Clock.Now += TimeSpan.FromHours(1);

        // Puts the client's clock just before the session's end, with the hours ahead added as the
        // game's own time contains them.
        Utils.TimeHelp.GetServerTime(end - secondsLeft + hoursAhead * 3600);
        game.Wait(ClientEntry.Global.RpcServerAsync(GlobalComponent.C_SMsg.rpc_get_evolve, ""));

        Assert.Equal(isRenewed, session.ExpireTime > end);
    }

    [Fact]
    public void An_identity_that_does_not_hold_logs_out()
    {
        using var game = new ConnectedGame(withIdentities: true);
        game.SignInWithGoogle("false:ann@ann");

        Assert.Throws<GameClientException>(() => game.LogIn());

        // Exactly one tip, and no account left that the next login would try again.
        Assert.Equal("Tips_SignInRefused", Assert.Single(game.Front.Tips));
        Assert.Null(InitController.curAccount);
        Assert.False(game.IsLocked);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void An_old_version_has_to_be_renewed(int difference, bool mayPlay)
    {
        using var game = new ConnectedGame();
        // Read from the game's tables, so the test follows when the lowest version is raised. That
        // version itself may play, one below it may not.
        var lowest = new GameTables(game.Stage.Content.Folder).Constant(consts.ClientMinVersion);
        StandaloneGame.Instance!.clientVersion = lowest + difference;
        game.LogIn();

        Assert.Equal(mayPlay, game.Wait(ClientEntry.Global.RpcServerInfo(true)));
        Assert.Equal(mayPlay ? null : "Tips_UpdateInfo", game.Front.Question);
    }
}
