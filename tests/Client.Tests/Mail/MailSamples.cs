/*
 * Offers three samples of the mailbox screen that share one preparation, which collects the award
 * of the first mail and then moves the clock 14 days on. Two of them go on to open a mail once the
 * screen has appeared.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Mail;

internal sealed class MailSamples : IScreenSamples
{
    private static readonly ScreenSample Mailbox = new(PrefabUI.UIEmail, () => null)
    {
        Passed = 7,
        Prepare = game =>
        {
            game.Wait(game.Global.RpcReceiveEmaikAward(game.Global.EmailInfo[0].Uid));
            game.MoveClock(TimeSpan.FromDays(14)); // a round of the festival ends
        },
    };

    public IEnumerable<ScreenSample> All =>
    [
        Mailbox,
        Mailbox with { Case = "gifts", Then = game => Open((TestGame)game, 0) },
        Mailbox with { Case = "claimed", Then = game => Open((TestGame)game, ^1) },
    ];

    /// <summary>
    /// An Index counts from either end, so ^1 opens the last row however many mails there are.
    /// </summary>
    private static void Open(TestGame game, Index row)
    {
        game.WaitFor<UIEmail>();
        game.Run(seconds: 0.5f);
        game.Click(game.All<EmaliPrefabItem>()[row].button);
    }
}
