namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of the things in a choose-one box.</summary>
public sealed class ItemOptionalPrefab : UiPart
{
    public ItemCommonPrefab item = null!;
    public Label Name = null!;
    public SceneObject selectIcon = null!;

    /// <summary>Of the texts about an item, gear or a charm.</summary>
    public static (string Name, string Desc) KeysOf(int id) =>
        Utils.Table.Load<DRItem>(id) is { } item ? (item.Name, item.Desc)
        : Utils.Table.Load<DREquipment>(id) is { } gear ? (gear.Name, gear.Desc)
        : Utils.Table.Load<DRAccessory>(id) is { } charm ? (charm.Name, charm.Name)
        : ("", "");

    public void Show(DropInfo thing, bool isPicked, Action pick)
    {
        item.UpdateData(thing.type, thing.count);
        item.OnClick = pick;
        item.IsPicked = selectIcon.Active = isPicked;
        Name.SetText(KeysOf(thing.type).Name);
    }
}
