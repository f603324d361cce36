using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A letter in the list, and what a click on it does.</summary>
public sealed class EmailPrefabModel(mail letter, Action<mail> clicked) : RecyclerBaseModel
{
    public mail mail => letter;

    public Action<mail> onclickBtn => clicked;
}
