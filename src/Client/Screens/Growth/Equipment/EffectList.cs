using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>What gear or a charm can do, and what it will once it is of a better colour.</summary>
public sealed class EffectList : UiPart
{
    public Template effectRow = null!;

    private readonly Copies<EffectRow> _rows = new();

    public static string TextOf(int effect) => Utils.Text.GetLanguageText(Utils.Table.Load<DREquipmentEff>(effect)?.Desc ?? "");

    public void Show(PieceModel piece) => _rows.Show(
        effectRow, Object, piece.allEquipEffs,
        static (row, effect, _) => row.Show(TextOf(effect.EquipEffID), (int)effect.quality, effect.Vaild));
}
