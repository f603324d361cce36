/*
 * Plays one clip for each kind received, each starting a little after the one before, and closes
 * itself when the last has ended. OnInitDisplay starts them through Play, and each clip's end
 * leads to Arrive.
 */
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Ui;

/// <summary>Currencies that were just received fly to their counters. The player goes on meanwhile.</summary>
public sealed class UIAwardAnimation : UIDisplay<Utils.UIParameter.UIAwardAnimation>
{
    private const string Flight = "01";
    private const float Interval = 0.15f; // between one kind and the next, so that each is seen

    public Skeleton goldSg = null!;
    public Skeleton gemsSg = null!;
    public Skeleton powerSg = null!;
    public Skeleton expSg = null!;
    public Skeleton medalsg = null!;

    /// <summary>
    /// Clips waiting or in flight. It also spaces the starts: gold, diamonds and a medal begin
    /// after 0, 0.15 and 0.3 seconds.
    /// </summary>
    private int _flying;

    /// <summary>
    /// Otherwise a second award would be handed to this open screen, whose clips are already
    /// chosen.
    /// </summary>
    protected internal override bool WaitsItsTurn => true;

    /// <summary>
    /// Back and the keys still go to the screen beneath.
    /// </summary>
    protected internal override bool IsNotice => true;

    protected override void OnInitDisplay()
    {
        if (Brings(ItemType.Gold))
            Play(goldSg, Audio.AudioIDType.GetRes);
        if (Brings(ItemType.Diamond))
            Play(gemsSg, Audio.AudioIDType.GetDiamond);
        if (Brings(ItemType.Physical))
            Play(powerSg);
        if (Brings(ItemType.PlayerExp))
            Play(expSg);
        if (DisplayData.IsMedal)
            Play(medalsg);
        // Without a clip, no Arrive would come to close the screen.
        if (_flying == 0)
            CloseSelf();
    }

    /// <summary>What flies is heard already.</summary>
    protected override void PlayOpenSound() { }

    private bool Brings(ItemType type) => DisplayData.itemlist.Exists(item => item.Type == (int)type);

    private void Play(Skeleton flock, Audio.AudioIDType sound = 0)
    {
        AutoKillTweener(Stage.Tweens.Pause(_flying++ * Interval).InRealTime().OnDone(() =>
        {
            flock.Object.Active = true;
            flock.Play(Flight, loops: false, _ => Arrive());
            Utils.Sound.PlaySound(sound);
        }));
    }

    private void Arrive()
    {
        ClientEntry.Global.RefreshWalle();
        if (--_flying == 0)
            CloseSelf();
    }
}
