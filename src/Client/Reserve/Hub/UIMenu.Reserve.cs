using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Hub;

public sealed partial class UIMenu
{
    /// <summary>Logs in as a guest at once, whatever is known of the server.</summary>
    public static void VisitorTestEnter() => Utils.Game.VisitorLogin();
}
