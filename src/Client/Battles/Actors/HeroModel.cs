using System.Globalization;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// How strong the hero is outside of battles: the sum of all that the player has gathered, with the share of each source. Whoever
/// changes what is worn, a pet or a talent calls the update of that source.
/// </summary>
public sealed class HeroModel
{
    /// <summary>What talents and privileges give, by attribute.</summary>
    private readonly Dictionary<int, float> _evolvedData = [];

    public AttributeTable Data { get; } = new();

    public int Atk => (int)(GetData(ActorAttribute.Ap) * (1 + GetData(ActorAttribute.ApRate)));

    public int Hp => (int)(GetData(ActorAttribute.MaxHp) * (1 + GetData(ActorAttribute.MaxHpRate)));

    // Ids of what equipment does in a battle

    public List<int> equipmentEffs { get; private set; } = [];

    public List<int> accessoryEffs { get; private set; } = [];

    public List<int> petEffs { get; private set; } = [];

    /// <summary>What equipment always adds to these is summed up here. The battle adds all others.</summary>
    public static bool Includes(ActorAttribute attribute) =>
        attribute is ActorAttribute.Ap or ActorAttribute.MaxHp or ActorAttribute.ApRate or ActorAttribute.MaxHpRate;

    /// <summary>Sums up everything.</summary>
    public void Init()
    {
        InitData();
        AccessoryUpdate();
        PetUpdate();
        InitEvolvedDta();
    }

    public float GetData(ActorAttribute attribute, AttriOriginType.Type origin = AttriOriginType.Type.All) =>
        IsKnown(attribute) ? Data.Get(attribute, origin) : 0;

    public void SetData(ActorAttribute attribute, AttriOriginType.Type origin, float value)
    {
        if (IsKnown(attribute))
            Data.Set(attribute, origin, value);
    }

    public void UpdateData(ActorAttribute attribute, AttriOriginType.Type origin, float addValue)
    {
        if (IsKnown(attribute))
            Data.Add(attribute, origin, addValue);
    }

    public void EquipUpdate()
    {
        var worn = ClientEntry.Global.GetWearAllEquipData();
        equipmentEffs = [.. worn.SelectMany(static item => item.equipEffs)];
        SetSource(AttriOriginType.Type.Equip, worn.Sum(static item => item.Atk), worn.Sum(static item => item.Hp), equipmentEffs);
    }

    public void AccessoryUpdate()
    {
        var worn = ClientEntry.Global.GetAllAccessoryEquipList();
        accessoryEffs = [.. worn.SelectMany(static item => item.equipEffs)];
        SetSource(AttriOriginType.Type.Accssory, worn.Sum(static item => item.Atk), worn.Sum(static item => item.Hp), accessoryEffs);
    }

    public void PetUpdate()
    {
        var added = ClientEntry.Global.GetBattlePetAdd();
        petEffs = ClientEntry.Global.GetPetEffect();
        var (attack, health) = (added.GetValueOrDefault((int)ActorAttribute.Ap), added.GetValueOrDefault((int)ActorAttribute.MaxHp));
        SetSource(AttriOriginType.Type.Pet, attack, health, petEffs);
    }

    /// <summary>Sums up all talents and privileges anew.</summary>
    public void InitEvolvedDta()
    {
        _evolvedData.Clear();
        var progress = ClientEntry.Global._EvolveInfo;
        foreach (var step in Utils.Table.LoadAll<DREvolved>())
        {
            if (step.Id > progress.Commons)
                break;
            foreach (var text in step.Strength)
            {
                if (text.Split('_') is [var attribute, var amount]
                    && int.TryParse(attribute, CultureInfo.InvariantCulture, out var id)
                    && int.TryParse(amount, CultureInfo.InvariantCulture, out var value))
                    AddEvolved(id, value);
            }

            if (step.Id <= progress.Special)
                AddEvolved(step.KeyEVO);
        }

        foreach (var id in ClientEntry.Global.AdTotalInfo.Privilege)
            AddEvolved(id);
        TalentUpdate();
    }

    /// <summary>Tells those who study the game how strong he is.</summary>
    public void Report()
    {
        Report(AnalyticsUserProperties.current_HP, Hp);
        Report(AnalyticsUserProperties.current_power, Atk);
    }

    /// <summary>A talent or a privilege was unlocked.</summary>
    /// <param name="bonuses">Amounts by attribute.</param>
    public void UpdateEvolvedData(IReadOnlyDictionary<int, float> bonuses)
    {
        foreach (var (id, value) in bonuses)
            AddEvolved(id, value);
        TalentUpdate();
    }

    /// <summary>What a hero can do who has nothing.</summary>
    private void InitData()
    {
        SetData(ActorAttribute.Ap, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroAtk));
        SetData(ActorAttribute.MaxHp, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroHp));
        SetData(ActorAttribute.ApReduce, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroDef));
        SetData(ActorAttribute.EntityMoveSpeed, AttriOriginType.Type.Base, Const.GetTableFloatConst(ConstType.HeroSpeed));
    }

    private void AddEvolved(int keyTalent)
    {
        foreach (var (id, value) in Utils.Table.Load<DRKeyEvolved>(keyTalent)?.Attribute ?? [])
            AddEvolved(id, value);
    }

    private void AddEvolved(int attribute, float value) => _evolvedData[attribute] = _evolvedData.GetValueOrDefault(attribute) + value;

    private void TalentUpdate()
    {
        foreach (var (id, value) in _evolvedData)
            SetData((ActorAttribute)id, AttriOriginType.Type.Talent, value);
        EquipUpdate(); // a talent makes all equipment better
    }

    /// <summary>Sets the share of a source: its plain numbers, and what its effects always add to them.</summary>
    private void SetSource(AttriOriginType.Type origin, float attack, float health, List<int> effects)
    {
        SetData(ActorAttribute.Ap, origin, attack);
        SetData(ActorAttribute.MaxHp, origin, health);
        UpdateEquipEffAttri(effects, origin);
        ClientEntry.Global.RefreshUI();
        if (ClientEntry.Global.IsInitGame) // else his equipment may be there and his talents not
            Report();
    }

    private void UpdateEquipEffAttri(List<int> effects, AttriOriginType.Type origin)
    {
        SetData(ActorAttribute.ApRate, origin, 0);
        SetData(ActorAttribute.MaxHpRate, origin, 0);
        foreach (var id in effects)
        {
            var row = Utils.Table.Load<DREquipmentEff>(id);
            if (row is not { Condition: (int)EquipmentEffCondition.Always, Type: (int)EquipmentEffType.Attribute })
                continue;
            var attribute = (ActorAttribute)row.Param1;
            if (Includes(attribute))
                UpdateData(attribute, origin, row.Param2);
        }
    }

    private static void Report(string property, int value)
    {
        ChannelLogic.SetStaticAnalyticsSuperProperties(property, $"{value}");
        ChannelLogic.SetAnalyticsUserProperties(property, $"{value}", AnalyticsSetType.user_set);
    }

    private static bool IsKnown(ActorAttribute attribute)
    {
        if (attribute is > 0 and < ActorAttribute.Count)
            return true;
        Utils.Debugger.LogError($"错误的属性类型 {(int)attribute} (no such attribute)");
        return false;
    }
}
