using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>A slot with a small picture of a weapon or passive, or with nothing in it.</summary>
public sealed class WeaponIcon : GameComponent
{
    private const float PulseSpeed = 10; // radians a second
    private const float PulseScale = 1.5f;

    /// <summary>All that only a filled slot has.</summary>
    public SceneObject root = null!;

    public Image Icon = null!;

    public Image frame = null!;

    public Label? LevelLabel;

    /// <summary>An evolved weapon wears it in place of a level.</summary>
    public SceneObject crown = null!;

    public SceneObject? owned;

    /// <summary>The level's rules have taken the slot away.</summary>
    public SceneObject? LockImg;

    /// <summary>Its level, where that is not told by a number.</summary>
    public StarRoot? star;

    private bool _tipsAnim;
    private float _t;

    /// <summary>Around a weapon. A passive lies on cream, where grey and violet pictures can be read too.</summary>
    public Picture? Frame { get; set; }

    public Picture? EvolvedFrame { get; set; }

    public DRWeapon? table { get; private set; }

    public int tableID => table?.Id ?? 0;

    /// <summary>Fills a row of slots with weapons, as many as fit; a slot that the level's rules take away is locked.</summary>
    /// <param name="empty">At most so many empty slots are seen.</param>
    public static void Show<T>(List<WeaponIcon> slots, List<T> weapons, int empty = int.MaxValue) where T : BaseWeapon
    {
        for (var i = 0; i < slots.Count; i++)
        {
            var weapon = i < weapons.Count ? weapons[i] : null;
            slots[i].SetData(weapon?.TableData, weapon?.Level ?? 0);
            slots[i].Object.Active = weapon != null || i - weapons.Count < empty;
            if (slots[i].LockImg is { } locked)
                locked.Active = weapon == null && i == slots.Count - 1 && Battle.Instance.equipSlotReduce;
        }
    }

    public void SetData(DRWeapon? row, int level = 0)
    {
        table = row;
        var isPassive = row?.Type == (int)WeaponGroupType.Passive;
        root.Active = row != null;
        if (Get<Image>() is { } slot)
            slot.Alpha = isPassive ? 0 : 1; // its disc lies there alone
        SetScaleTip(false);
        if (row == null)
            return;
        Icon.Picture = Stage.Pictures.Find(row.Icon);
        crown.Active = row.Type == (int)WeaponGroupType.Super;
        if (owned != null)
            owned.Active = false;
        frame.Picture = isPassive ? Stage.Pictures.Find("ui/slot-passive") : crown.Active ? EvolvedFrame : Frame;
        ShowLevel(level + 1);
    }

    /// <summary>The hero has this partner already.</summary>
    public void MarkAsOwned()
    {
        if (owned != null)
            owned.Active = true;
        SetScaleTip(true);
    }

    /// <summary>Lets the picture swell and shrink: it has to do with what is being offered.</summary>
    public void SetScaleTip(bool tip)
    {
        _tipsAnim = tip;
        _t = 0;
        Icon.Transform.LocalScale = new(1);
    }

    private void ShowLevel(int level)
    {
        if (LevelLabel != null)
        {
            LevelLabel.Object.Active = !crown.Active;
            LevelLabel.SetNumber(level);
        }

        if (star == null)
            return;
        star.Object.Active = !crown.Active;
        star.SetStar(level, animTip: false);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (!_tipsAnim)
            return;
        _t += PulseSpeed * Stage.Clock.RealDelta;
        Icon.Transform.LocalScale = new(float.Lerp(1, PulseScale, MathF.Max(0, MathF.Sin(_t))));
    }
}
