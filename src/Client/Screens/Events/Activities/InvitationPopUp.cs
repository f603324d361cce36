using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>Shows a player who came by an invitation what it is worth.</summary>
public sealed class InvitationPopUp : PopUpRule
{
    public override UIMain.PopUI Kind => UIMain.PopUI.RecommendReward;

    public override bool IsDue => StandaloneGame.recommendReward;

    public override void Open(UIMain main) =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIActivityReward, new Utils.UIParameter.UIActivityReward { tableID = 1 });
}
