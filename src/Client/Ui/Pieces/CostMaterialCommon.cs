namespace Gloamfield.Client.Ui;

/// <summary>What the player holds of something against what he needs, red when it is too little; or the need alone.</summary>
public sealed class CostMaterialCommon : UiPart
{
    public Label costNum = null!;
    public Image costIcon = null!;

    public void SetData(DRItem item, long held, long needed)
    {
        costIcon.Picture = Stage.Pictures.Find(item.Icon);
        costNum.Text = $"<color={(held < needed ? "#ff6a70" : "#ffffff")}>{Shorten(held)}</color>/{Shorten(needed)}";
    }

    public void SetData(DRItem item, long needed)
    {
        costIcon.Picture = Stage.Pictures.Find(item.Icon);
        costNum.Text = Shorten(needed);
    }

    private static string Shorten(long amount) => amount < 10_000 ? $"{amount}" : Utils.FormatThousands(amount);
}
