using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One thing out of a chest: large above it, or as a card among ten.</summary>
public sealed class OpenBoxPrefab : ComponentBase
{
    private const float DropTime = 0.14f;

    public ItemCommonPrefab item = null!;

    // Only on a card

    public Image? bg;
    public Label? Name;
    public Label? qualityLabel;

    /// <summary>Hides a special piece for a moment longer.</summary>
    public SceneObject? img;

    public void InitInfo(int id, int count)
    {
        var look = ThingLook.Of(id);
        item.UpdateData(id, count);
        bg?.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(look.Quality));
        Name?.SetText(look.Name);
        qualityLabel?.Text = look.QualityName;
        UpdateStatue(isCovered: false);
    }

    public void UpdateStatue(bool isCovered)
    {
        item.Object.Active = !isCovered;
        img?.Active = isCovered;
    }

    /// <summary>Falls onto its place from close before the eye.</summary>
    public void DropIn(float delay)
    {
        Transform.LocalScale = Vector2.Zero;
        Stage.Tweens.Pause(delay).InRealTime().OwnedBy(this).OnDone(() =>
        {
            Transform.LocalScale = new Vector2(2);
            Stage.Tweens.Scale(Transform, 1, DropTime).Ease(Ease.OutQuad).InRealTime();
            Utils.Sound.PlaySound(Audio.AudioIDType.RewardGetItem);
        });
    }
}
