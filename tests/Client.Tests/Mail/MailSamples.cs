using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Mail;

internal sealed class MailSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIEmail, () => null)
        {
            Passed = 7,
            Prepare = game =>
            {
                game.Wait(game.Global.RpcReceiveEmaikAward(game.Global.EmailInfo[0].Uid));
                game.MoveClock(TimeSpan.FromDays(14)); // a round of the festival ends
            },
        },
    ];
}
