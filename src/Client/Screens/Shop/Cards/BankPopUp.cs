using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Shows the piggy bank to a player who has left a battle's result by the pig.</summary>
public sealed class BankPopUp : PopUpRule
{
    public override UIMain.PopUI Kind => UIMain.PopUI.Bank;

    public override bool IsDue => ClientEntry.Global.OpenBank;

    public override bool IsWanted => true;

    public override void Open(UIMain main) => main.OnClickBankBtn();
}
