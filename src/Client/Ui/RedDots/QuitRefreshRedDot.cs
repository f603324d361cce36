namespace Gloamfield.Client.Ui;

/// <summary>Updates some kinds of dots when its screen or panel goes.</summary>
public sealed class QuitRefreshRedDot : Component
{
    public List<RedDotType> list { get; set; } = [];

    protected override void OnDisabled() => list.ForEach(RedDotManage.Instance.UpdateRedHot);
}
