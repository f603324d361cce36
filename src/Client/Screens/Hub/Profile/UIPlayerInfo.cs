namespace Gloamfield.Client.Screens.Hub;

/// <summary>A choice of pictures for the player, and a field for a new name. Nothing opens it, and neither choice is kept.</summary>
public sealed class UIPlayerInfo : UIDisplay
{
    private const int Quality = 3; // blue

    private static readonly string[] Heads =
        ["icons/avatar-pip", "icons/avatar-wren", "icons/avatar-moth", "pets/penguin", "pets/owl", "pets/rabbit", "pets/otter"];

    public ItemCommonPrefab[] headIconList = null!;
    public SceneObject changeNameObj = null!;
    public UILogicButton changeBtn = null!;

    public int curIndex { get; private set; }

    public void OnClickIconToggle(int index)
    {
        curIndex = index;
        UpdateHeadIconList();
    }

    public void OnClickChangeBtn() => changeNameObj.Active = true;

    protected override void OnInitDisplay()
    {
        changeBtn.Clicked += OnClickChangeBtn;
        UpdateHeadIconList();
    }

    private void UpdateHeadIconList()
    {
        foreach (var (index, cell) in headIconList.Index())
        {
            cell.ShowPicture(Heads[index], Quality);
            (cell.IsPicked, cell.OnClick) = (index == curIndex, () => OnClickIconToggle(index));
        }
    }
}
