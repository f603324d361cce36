/*
 * Shows the texts of the weapons it is given as one list of levels, or for a FuncPet a single text
 * on its own background. Each opening or refresh rebuilds the view from DisplayData; a click on
 * the background closes it.
 */
namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>What a weapon can do at each of its levels, and once it has evolved.</summary>
public sealed class UICheckWeaponInfo : UIDisplay<Utils.UIParameter.UICheckWeaponInfo>
{
    private const int Levels = Const.MaxWeaponLevel;

    public Label WeaponName = null!;
    public Image picture = null!;
    public Label funcpetSkillDesc = null!;
    public SceneObject commonBg = null!;
    public SceneObject funcpetBg = null!;
    public RecyclerGridAdapter itemlist = null!;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected internal override void OnRefreshView()
    {
        // The texts of all weapons are joined in order, so index 0 is level 1 and those from index
        // Levels on count as evolved.
        var texts = DisplayData.weaponlist.SelectMany(static weapon => weapon.Desc).ToList();
        WeaponName.SetText(DisplayData.weaponlist.FirstOrDefault()?.Name);
        picture.Picture = DisplayData.weaponlist is [var first, ..] ? Stage.Pictures.Find(first.Icon) : null;
        commonBg.Active = !DisplayData.isFuncPet;
        funcpetBg.Active = DisplayData.isFuncPet;
        if (DisplayData.isFuncPet)
            funcpetSkillDesc.SetText(texts.LastOrDefault());
        else
            itemlist.SetItems([.. texts.Select(static (text, i) => new WeaponInfoPrefabModel(text, i + 1, i >= Levels))]);
    }
}
