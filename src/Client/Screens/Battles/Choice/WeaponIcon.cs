using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;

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

    public SceneObject owned = null!;

    /// <summary>The level's rules have taken the slot away.</summary>
    public SceneObject LockImg = null!;

    private bool _tipsAnim;
    private float _t;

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
            slots[i].LockImg.Active = weapon == null && i == slots.Count - 1 && Battle.Instance.equipSlotReduce;
        }
    }

    public void SetData(DRWeapon? row, int level = 0)
    {
        table = row;
        root.Active = row != null;
        SetScaleTip(false);
        if (row == null)
            return;
        Icon.Picture = Stage.Pictures.Find(row.Icon);
        crown.Active = row.Type == (int)WeaponGroupType.Super;
        owned.Active = false;
        frame.Picture = Stage.Pictures.Find(crown.Active ? "ui/frame-small-golden" : "ui/frame-small");
        if (LevelLabel == null)
            return;
        LevelLabel.Object.Active = !crown.Active;
        LevelLabel.SetNumber(level + 1);
    }

    /// <summary>The hero has this partner already.</summary>
    public void MarkAsOwned()
    {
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

    protected override void OnLateUpdated(float seconds)
    {
        if (!_tipsAnim)
            return;
        _t += PulseSpeed * Stage.Clock.RealDelta;
        Icon.Transform.LocalScale = new(float.Lerp(1, PulseScale, MathF.Max(0, MathF.Sin(_t))));
    }
}
