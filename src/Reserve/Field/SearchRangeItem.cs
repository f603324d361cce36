using Gloamfield.Engine.Physics;

namespace Gloamfield.Reserve.Field;

/// <summary>Keeps three lists of who is within its trigger, one for each of three tags. Without the first tag it keeps none.</summary>
public sealed class SearchRangeItem : ComponentBase, ITriggerEnter, ITriggerExit
{
    public string tagName = "";
    public string tagSkillItemName = "";
    public string ThirdPartyName = "";

    public List<SceneObject> TargetList { get; } = [];

    public List<SceneObject> SkillAtkItemList { get; } = [];

    public List<SceneObject> ThirdPartyList { get; } = [];

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (ListFor(other.Object.Tag) is { } list)
            Utils.Collections.ListAdd(list, other.Object);
    }

    public void OnTriggerExit(Collider own, Collider other) => ListFor(other.Object.Tag)?.Remove(other.Object);

    private List<SceneObject>? ListFor(string? tag) =>
        tagName == "" || string.IsNullOrEmpty(tag) ? null
        : tag == tagName ? TargetList
        : tag == tagSkillItemName ? SkillAtkItemList
        : tag == ThirdPartyName ? ThirdPartyList
        : null;
}
