using Gloamfield.Client.Screens.Events;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>A letter is unread, or still holds its gifts.</summary>
    public bool EmailRedDot() => Global.EmailInfo.Exists(UIEmail.IsNew);
}
