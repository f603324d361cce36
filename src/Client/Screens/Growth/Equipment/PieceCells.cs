using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>Gear and charms that the player owns, as any screen shows them.</summary>
public static class PieceCells
{
    private const float PopSeconds = 0.3f;

    public static void Show(this ItemCommonPrefab cell, EquipModel piece)
    {
        cell.UpdateEquipData(piece.Table);
        cell.SetLevel(piece.Level);
    }

    /// <summary>The charm in a slot, or the pale sign of the type that belongs there.</summary>
    public static void Show(this ItemCommonPrefab cell, AccessoryModel? charm, int slot)
    {
        cell.frame.Alpha = charm == null ? 0.4f : 1;
        if (charm != null)
        {
            cell.UpdateAccessoryData(charm.Table);
            return;
        }

        cell.ShowEmpty(ClientEntry.MaterialCache.AccessoryPart[CharmSlots.TypeOf(slot)]);
        cell.frame.Picture = cell.Stage.Pictures.Find("ui/round-white");
    }

    public static void MarkWorn(this ItemCommonPrefab cell, PieceModel piece)
    {
        if (piece.IsEquip)
            cell.SetPill($"<color=#9bf27a>{Utils.Text.GetLanguageText("Equip_Worn")}</color>");
    }

    /// <summary>Says that a number is attack, or else health.</summary>
    public static void ShowKind(this StatLine line, bool isAttack) =>
        line.SetKind(Utils.Text.GetLanguageText(isAttack ? "MaxAtk" : "MaxHp"), isAttack ? "passives/damage" : "passives/hit-points");

    /// <summary>What it shows snaps into its place.</summary>
    /// <param name="from">The size at which it begins, as a share of its own.</param>
    public static void Pop(this ItemCommonPrefab cell, float from = 1.45f, float delay = 0)
    {
        cell.Stage.Tweens.Kill(cell, nameof(Pop));
        cell.Transform.LocalScale = new Vector2(from);
        cell.Stage.Tweens.Scale(cell.Transform, 1, PopSeconds).Ease(Ease.OutBack).Delay(delay)
            .InRealTime().OwnedBy(cell).Named(nameof(Pop));
    }
}
