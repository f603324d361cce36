using Gloamfield.Client.Net;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class Game
    {
        private const float SignDelay = 0.35f;

        // The login buttons

        public static void VisitorLogin()
        {
            BeginLogin("游客");
            ChannelLogic.VisitorLogin(Enter);
        }

        public static void GoogleLogin()
        {
            BeginLogin("Google");
            ChannelLogic.GoogleLogin(account =>
            {
                if (account.sucess)
                {
                    Enter(account);
                    return;
                }

                ClientEntry.initController.Front.ShowTip("Tips_LoginFailed", isKey: true);
                ClientEntry.initController.LoginOut(restart: false);
            });
        }

        /// <summary>With the phone's game account, which the title has asked for.</summary>
        public static void AppleLogin()
        {
            BeginLogin("Apple");
            Enter(InitController.curAccount!);
        }

        /// <summary>Logs in with the account that was chosen, and goes on to the main scene.</summary>
        public static async Task RequestEnterGame()
        {
            try
            {
                ClientEntry.Global.LoadData(await ClientEntry.initController.Login(again: true));
            }
            catch (GameClientException)
            {
                // The login has told the player why, and the title lets him try again.
            }
        }

        private static void BeginLogin(string kind)
        {
            StandaloneGame.Instance!.LoginType = kind;
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.login_click, ("login_type", kind));
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.login_click, ("type", kind));
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.acc_gamePlay);
        }

        /// <summary>The screen is locked only now: a sign-in may have a question for the player.</summary>
        private static void Enter(AccountInfo account)
        {
            StandaloneGame.Instance!.Lock(SignDelay);
            InitController.curAccount = account;
            ClientEntry.Stage!.Begin(RequestEnterGame);
        }
    }
}
