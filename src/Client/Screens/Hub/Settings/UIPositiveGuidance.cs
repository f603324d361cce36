using Gloamfield.Client.Platform;
using Gloamfield.Client.Ui;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Asks the player what he thinks of the game, and leads to its page in the store. It promises nothing for it.</summary>
public sealed class UIPositiveGuidance : UIDisplay
{
    public UILogicButton gotoBtn = null!;
    public UILogicButton later = null!;

    protected override void OnInitDisplay()
    {
        gotoBtn.Clicked += ChannelLogic.JumpStore;
        later.Clicked += CloseSelf;
    }
}
