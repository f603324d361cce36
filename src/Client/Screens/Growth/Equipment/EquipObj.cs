/*
 * Shows one gear slot and reacts to changes in it. SetData remembers the piece and, if motion is
 * wanted, drops the old icon and pops the new cell. An empty slot has two cases: if the bag holds
 * gear for it, a click opens the best such piece; if not, the plus appears and leads to the shop.
 * OnUpdated times the glint.
 */
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A slot beside the hero. New gear snaps in, what is taken off drops towards the bag, special gear glints.</summary>
public sealed class EquipObj : GameComponent
{
    private const float DropSeconds = 0.35f;
    private const float GlintSeconds = 0.35f;

    private static readonly Vector2 Drop = new(0, -260);

    public ItemCommonPrefab cell = null!;
    public AttainEquip attainEquip = null!;
    public Image leaving = null!;
    public Image sweeplight = null!;

    private float curtime;

    public EquipPart curpart { get; set; }

    /// <summary>Seconds between two glints.</summary>
    public float inter { get; set; } = 2.5f;

    public EquipModel? CurModel { get; private set; }

    public void SetData(EquipModel? model, bool withMotion)
    {
        var before = CurModel;
        CurModel = model;
        attainEquip.Object.Active = (model ?? BestInBag()) == null;
        if (model == null)
            cell.ShowEmpty(ClientEntry.MaterialCache.EquipPart[(int)curpart - 1]);
        else
            cell.Show(model);
        // An empty slot gets the dot when the bag holds gear for it, a filled one when its piece
        // can be raised.
        cell.redDot.Active = model == null ? !attainEquip.Object.Active : ClientEntry.Global.CanUpLevel(model);

        // The uids are compared, so the same piece at a new level does not play as a swap.
        if (withMotion && before != null && before.uid != model?.uid)
            Disboard(before);
        if (withMotion && model != null && model.uid != before?.uid)
            cell.Pop();
    }

    protected override void OnWoken() => cell.OnClick = OnClickEquip;

    protected override void OnUpdated(float seconds)
    {
        // The time adds up only while special gear above blue is worn, as the first test ends the
        // expression otherwise.
        if (CurModel is not { Table: { Special: true, Quality: > (int)Quality.Blue } } || (curtime += seconds) < inter)
            return;
        curtime = 0;
        Stage.Tweens.Scale(sweeplight.Transform, 1, GlintSeconds).BackAndForth(2).OwnedBy(this);
    }

    private void OnClickEquip()
    {
        if ((CurModel ?? BestInBag()) is { } piece)
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIEquipInfor, Utils.UIParameter.UIEquipInfor.Owned(piece));
        else
            attainEquip.OnClickAddBtn();
    }

    /// <summary>What the hero would gain most by.</summary>
    private EquipModel? BestInBag() => ClientEntry.Global.GetAllPartEquipData(curpart)
        .MaxBy(static piece => (piece.GetValue(), piece.Table.Quality, piece.Table.Special));

    private void Disboard(EquipModel piece)
    {
        // A drop still under way is stopped, or two would move and fade the same image.
        Stage.Tweens.Kill(leaving);
        (leaving.Picture, leaving.Alpha, leaving.Transform.LocalPosition) = (Stage.Pictures.Find(piece.Table.Icon), 1, Vector2.Zero);
        Stage.Tweens.MoveLocal(leaving.Transform, Drop, DropSeconds).Ease(Ease.InCubic).InRealTime().OwnedBy(leaving);
        Stage.Tweens.Value(1, 0, DropSeconds, alpha => leaving.Alpha = alpha).Ease(Ease.InCubic).InRealTime().OwnedBy(leaving);
    }
}
