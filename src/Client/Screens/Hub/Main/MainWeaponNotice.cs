using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Something to look forward to: the next weapons that a passed level brings into the choice.</summary>
public sealed class MainWeaponNotice : GameComponent
{
    private const int HeroWeapon = 1;
    private const int AfterLevel = (int)Client.Battles.Weapons.WeaponAppearConditions.FuncLock;
    private const int MostIcons = 4;

    public Label tips = null!;
    public SceneObject weaponList = null!;
    public Template weaponIcon = null!;

    private readonly Copies<Image> _icons = new();

    /// <summary>The weapons that levels bring, by the level that has to be passed.</summary>
    public static IEnumerable<IGrouping<int, DRWeapon>> WeaponsByLevel => Utils.Table.LoadAll<DRWeapon>()
        .Where(static row => row is { Type: HeroWeapon, AppearConditions: AfterLevel, ConditionParam: > 0 })
        .GroupBy(static row => row.ConditionParam);

    public void SetLevelData()
    {
        var next = WeaponsByLevel.Where(static weapons => weapons.Key >= ClientEntry.Global.LastPassLevelID)
            .MinBy(static weapons => weapons.Key);
        Object.Active = next != null;
        if (next == null)
            return;
        tips.SetText(Utils.StringKey.ChapterSelect_LockSkill, next.Key);
        _icons.Show(weaponIcon, weaponList, next.Take(MostIcons), (icon, row, _) => icon.Picture = Stage.Pictures.Find(row.Icon));
    }
}
