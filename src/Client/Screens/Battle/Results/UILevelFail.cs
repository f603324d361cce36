using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Ui;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Battle.Results;

/// <summary>The hero has fallen. Even so, what was collected stays the player's.</summary>
public sealed class UILevelFail : UILevelResult
{
    public Label maxTimeLabel = null!;

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.BattleFail);

    protected override void OnInitDisplay()
    {
        maxTimeLabel.Text = ClockText(ClientEntry.Global.MaxSurvivalTime);
        base.OnInitDisplay();
    }
}
