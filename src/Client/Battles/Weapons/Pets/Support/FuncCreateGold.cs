namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Finds gold now and then: the more, the farther the player has come.</summary>
public sealed class FuncCreateGold : PetBaseWeapon
{
    private const int FoundSound = 2016;

    public FuncCreateGoldData data = null!;

    /// <summary>Seconds that its first special effect takes off the cool-down.</summary>
    public float Eff_CD = 1;

    /// <summary>What its second makes of the gold.</summary>
    public float Eff_ParamUp = 1.5f;

    public string UseEffect = "";

    /// <summary>One find, before the hero's own luck. Nothing in challenges, and until the first level is passed.</summary>
    public int GoldValue { get; private set; }

    protected override void GetData()
    {
        InitBaseData(data);
        var patrol = Utils.Table.Load<DRPatrol>(ClientEntry.Global.LastPassLevelID - 1);
        if (patrol == null || !Battle.Instance.PaysLoot)
            return;
        var gold = data.DmgParams[Level] * patrol.Display1 * damageModify;
        GoldValue = (int)(gold + gold * ClientEntry.Global.GetPrivilege(TableDefine.PrivilegeType.PatrolIncome) * 0.01f);
    }

    protected override void SpecialEffect1() => cooldownModify = Eff_CD;

    protected override void SpecialEffect2() => damageModify = Eff_ParamUp;

    protected override void Emitter()
    {
        if (GoldValue == 0)
            return;
        PlayEffect(UseEffect);
        Utils.Sound.PlaySound(FoundSound);
        Battle.Instance.PickGold(GoldValue);
        Battle.Instance.PopText(PopTextType.Gold, GoldValue, TF.Position, 0, throttle: false);
    }
}
