namespace Gloamfield.Client.Battles;

// What the testers' panel changes.
public sealed partial class Battle
{
    private int _fightTimeSpeed = 1;

    /// <summary>Seconds fought at another speed than the usual one.</summary>
    public int doubleTime { get; private set; }

    public bool openDoubleTime { get; private set; }

    /// <summary>Nothing hurts the hero.</summary>
    public bool GM_God { get; set; }

    /// <summary>Rerolls without end.</summary>
    public bool GM_Reselect { get; set; }

    public bool GM_50X { get; set; }

    /// <summary>Gems give no experience.</summary>
    public bool GM_FixedLv { get; set; }

    /// <summary>Added to the size of the camera's view.</summary>
    public float GM_CamModifyValue { get; private set; }

    /// <summary>In percent: things drop at all.</summary>
    public int GM_DropModifyValue { get; private set; } = 100;

    /// <summary>By weapon slot.</summary>
    public Dictionary<int, WeaponSlotState> GM_WeaponSlot { get; } = [];

    public void ChangeFightTimeSpeed(int speed)
    {
        _fightTimeSpeed = speed;
        openDoubleTime = speed != 1;
    }

    public void GM_HeroLvUp()
    {
        if (GameOver || !IsCheating)
            return;
        controlHero!.GM_AddLevel();
        HeroLevelUp(controlHero.Level);
    }

    /// <returns>Whether the hero has gained anything.</returns>
    public bool GM_AddWeapon(int weaponId) => !GameOver && IsCheating && controlHero!.GM_AddWeapon(weaponId);

    public void GM_ModifyCam(float value)
    {
        GM_CamModifyValue = value;
        if (enemiesSpawn.CamFar)
            LogicCamera?.FarOrthographicSize();
        else
            LogicCamera?.NormalOrthographicSize();
    }

    public void GM_ModifyDrop(int percent) => GM_DropModifyValue = percent;

    public void GM_ChangeWeaponSlot(int slot, bool disable)
    {
        GM_WeaponSlot[slot] = GM_WeaponSlot.GetValueOrDefault(slot, WeaponSlotState.Usual) with { disable = disable };
        controlHero!.UpdateEquipWeaponSlotState();
    }

    public void GM_ChangeWeaponSlot(int slot, float sizeRate)
    {
        GM_WeaponSlot[slot] = GM_WeaponSlot.GetValueOrDefault(slot, WeaponSlotState.Usual) with { sizeRate = sizeRate };
        controlHero!.UpdateEquipWeaponSlotState();
    }

    /// <summary>Kills every enemy and leaves their fire alone.</summary>
    public void GMBomb()
    {
        if (!CheckHeroVaild)
            return;
        bombLight?.Bomb();
        BombAll(int.MaxValue);
    }

    private static bool IsCheating => StandaloneGame.Instance?.GM == true;

    /// <summary>What a tester has done to a weapon slot.</summary>
    public readonly record struct WeaponSlotState(bool disable, float sizeRate)
    {
        public static readonly WeaponSlotState Usual = new(false, 1);
    }
}
