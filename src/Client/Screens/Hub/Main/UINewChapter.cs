using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Presents the level that the last victory has opened, and the weapons that it has brought.</summary>
public sealed class UINewChapter : UIDisplay
{
    private const float DelayClick = 1.5f; // so that the click that left the battle does not sweep it away

    public LevelIsland levelIsland = null!;
    public Label nameLabel = null!;
    public Label descLabel = null!;
    public SceneObject weapons = null!;
    public SceneObject weaponList = null!;
    public Template weaponIcon = null!;
    public SceneObject CloseTips = null!;

    public static bool IsDue => NewLevel != null;

    private static DRLevel? NewLevel => Utils.Table.Load<DRLevel>(ClientEntry.Global.battleData.NewLevelID);

    protected internal override void OnClickBackGround()
    {
        if (CloseTips.Active)
            CloseSelf();
    }

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.TalentUnlock);

    protected override void OnInitDisplay()
    {
        if (NewLevel is not { } level)
        {
            CloseSelf();
            return;
        }

        ClientEntry.Global.battleData.NewLevelID = 0;
        levelIsland.Show(level, withHero: false);
        nameLabel.Text = LevelIsland.NameOf(level);
        descLabel.SetText(level.Desc);
        ShowWeapons(MainWeaponNotice.WeaponsByLevel.FirstOrDefault(brought => brought.Key == level.Id - 1));
        AutoKillTweener(Stage.Tweens.Pause(DelayClick).OnDone(() => CloseTips.Active = true));
    }

    /// <summary>What the main screen has promised for this victory.</summary>
    private void ShowWeapons(IEnumerable<DRWeapon>? brought)
    {
        weapons.Active = brought != null;
        foreach (var row in brought ?? [])
            weaponIcon.Create<Image>(weaponList).Picture = Stage.Pictures.Find(row.Icon);
    }
}
