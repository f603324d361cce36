/*
 * Animates the bank's growth from Global.BankLastValue to Global.BankValue. InitInfo builds one
 * sequence: the bar pops open while the pig hops, BankBar.Fill counts, the pig moves on to endpos
 * and the bar shrinks away. During a battle a click on the pig sets Global.OpenBank and leaves for
 * the main scene, where BankPopUp reads that flag.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Counts what the last battle has put into the piggy bank. The pig stays, and leads from the result to the bank.</summary>
public sealed class UIBankAnimation : Component
{
    private const float PopSeconds = 0.25f;
    private const float HopSeconds = 0.5f;
    private const float CountSeconds = 1;
    private const float HopHeight = 50;

    public UiRect progress = null!;
    public BankBar bar = null!;
    public UILogicButton pig = null!;
    public Image icon = null!;
    public UiRect endpos = null!;

    /// <param name="action">Called when the bar has gone again.</param>
    public void InitInfo(Action? action)
    {
        var global = ClientEntry.Global;
        if (Utils.Table.Load<DRBank>(global.UserBankInfo.BankId) is not { } table)
        {
            // Without a row there is nothing to count, but a caller waiting for the end still has
            // to be told.
            action?.Invoke();
            return;
        }

        Object.Active = true;
        icon.Picture = Stage.Pictures.Find(table.Icon);
        bar.Show(table, global.BankLastValue);
        progress.LocalScale = new(0);
        // Worked out once, because the second hop must start where the first ends: from an offset
        // of (0, 100) the pig goes to (0, 150), then to endpos.
        var (tweens, top) = (Stage.Tweens, pig.Rect.Offset + new Vector2(0, HopHeight));
        tweens.Sequence(
            tweens.Together(tweens.Scale(progress, 1, PopSeconds).Ease(Ease.OutBack), Hop(pig.Rect.Offset, top)),
            tweens.Call(static () => Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.GetDiamond)),
            tweens.Value(global.BankLastValue, global.BankValue, CountSeconds, bar.Fill).Ease(Ease.InOutQuad),
            Hop(top, endpos.Offset),
            tweens.Scale(progress, 0, PopSeconds).Ease(Ease.Linear),
            tweens.Call(() => action?.Invoke())).InRealTime().OwnedBy(this);
    }

    public void OnClickIconBtn()
    {
        // UIBank plays this animation too; outside a battle there is none to leave, and the click
        // does nothing.
        if (!Utils.UI.IsOpen(Const.Path.PrefabUI.UIBattle))
            return;
        // Switched off first, so that a second click can't ask to leave the battle again.
        pig.Interactable = false;
        ClientEntry.Global.OpenBank = true;
        Battle.Instance.ReturnMainScene(settlement: false);
    }

    protected override void OnWoken() => pig.Clicked += OnClickIconBtn;

    private Tween Hop(Vector2 from, Vector2 to) =>
        Stage.Tweens.Value(0, 1, HopSeconds, share => pig.Rect.Offset = Vector2.Lerp(from, to, share)).Ease(Ease.InOutQuad);
}
