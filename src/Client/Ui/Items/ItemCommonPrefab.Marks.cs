using Gloamfield.Engine;

namespace Gloamfield.Client.Ui;

// What an icon's owner says about the thing, after it is shown.
public sealed partial class ItemCommonPrefab
{
    private static readonly Color InTheDark = Color.Parse("#5c5470");

    public SceneObject redDot = null!;
    public SceneObject padlock = null!;
    public SceneObject picked = null!;
    public Label pillLabel = null!;
    public Label tagLabel = null!;

    /// <summary>Has a padlock.</summary>
    public bool IsLocked { get => padlock.Active; set => padlock.Active = value; }

    /// <summary>Only its dark shape is seen: the player has yet to find it.</summary>
    public bool IsUnknown
    {
        get => icon.Tint == InTheDark;
        set => icon.Tint = value ? InTheDark : Color.White;
    }

    /// <summary>Of no use here.</summary>
    public bool IsGrey
    {
        get => frame.Grey > 0;
        set => frame.Grey = icon.Grey = partBg.Grey = qualitylevel.Grey = WeaponIcon.Grey = value ? 1 : 0;
    }

    public bool IsPicked { get => picked.Active; set => picked.Active = value; }

    public void SetLevel(int level) => SetPill(Util.Utils.Text.GetLanguageText("EquipInfoLevel", level));

    /// <summary>A word across the lower edge, or none.</summary>
    public void SetPill(string? text) => pillLabel.ShowWithin(text);

    /// <summary>A word on green over the upper left corner, such as "Worn", or none.</summary>
    public void SetTag(string? text) => tagLabel.ShowWithin(text);

    /// <summary>Stands where the amount does.</summary>
    public void SetCount(string text)
    {
        Count.Text = text;
        Count.Object.Active = true;
    }

    private void ClearMarks()
    {
        redDot.Active = IsLocked = IsUnknown = IsGrey = IsPicked = false;
        IsReceive(false, false);
        SetPill(null);
        SetTag(null);
    }
}
