namespace Gloamfield.Client.Ui;

/// <summary>Marks a way to the heroes while one of them could come along.</summary>
public sealed class HeroDot : Component
{
    public SceneObject redDot = null!;

    protected override void OnWoken() =>
        this.Listen(() => GlobalComponent._ItemListUpdate += ItemsUpdate, () => GlobalComponent._ItemListUpdate -= ItemsUpdate);

    protected override void OnEnabled() => Refresh();

    private void ItemsUpdate(Dictionary<int, long> totals) => Refresh();

    private void Refresh() => redDot.Active = ClientEntry.Global.HasHeroToUnlock;
}
