using Gloamfield.Client.Reserve.Web;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    public AccountUserData AccountUserData => field ??= new();

    public LoginCheckData LoginCheckData => field ??= new();
}
