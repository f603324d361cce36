/*
 * Steps through gained levels by moving Global.LastPlayerLevel up towards the wallet's level, so
 * that counter is both the screen's progress and the test for whether it is due. Opening shows the
 * first unseen level. A click on the button or the background shows the next one, and the click
 * after the last closes the screen.
 */
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Congratulates the player on each level that he has gained, one at a time, and shows what the server gave him for it.</summary>
public sealed class UIPlayerLevelUp : UIDisplay<Utils.UIParameter.UIPlayerLevelUp>
{
    private const float PopFrom = 0.8f;
    private const float PopTime = 0.4f;

    /// <summary>The star with the number.</summary>
    public UiRect obj = null!;

    public Label level = null!;
    public Label tips = null!;
    public RewardStrip itemlist = null!;
    public SceneObject Ani = null!;

    public static bool IsDue => Global._Wallet.Level > Global.LastPlayerLevel;

    private static GlobalComponent Global => ClientEntry.Global;

    public void OnClickCloseBtn()
    {
        if (IsDue)
        {
            // With LastPlayerLevel at 4 and the wallet at 6, opening shows 5, the first click 6,
            // and the second finds nothing due and closes.
            Initinfo();
            PopIn();
            return;
        }

        CloseSelf();
        if (DisplayData.checkOpenFunc)
            Global.CheckNewFuncOpen();
    }

    protected internal override void OnClickBackGround() => OnClickCloseBtn();

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);

    protected override void OnInitDisplay()
    {
        if (!IsDue)
        {
            CloseSelf();
            return;
        }

        RedDotManage.Instance.UpdateRedHot(RedDotType.Fund);
        Initinfo();
    }

    private void Initinfo()
    {
        // Raises the counter first, so a call uses up one level; call it only while IsDue holds,
        // or it would congratulate on a level not yet reached.
        var reached = ++Global.LastPlayerLevel;
        Global.CheckOpenFunc(OpenFuncCondition.Level);
        level.SetNumber(reached);
        tips.SetText("LevelUp_Title", reached);
        itemlist.Show(Utils.Table.Load<DRPlayerLevel>(reached)?.Award ?? []);
    }

    private void PopIn()
    {
        PlayOpenSound();
        Ani.Replay();
        foreach (var part in (UiRect[])[obj, itemlist.Rect])
        {
            part.LocalScale = new Vector2(PopFrom);
            AutoKillTweener(Stage.Tweens.Scale(part, 1, PopTime).Ease(Ease.OutBack));
        }
    }
}
