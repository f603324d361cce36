namespace Gloamfield.Client.Battles.Weapons.Choice;

/// <summary>
/// What the hero may learn at a new level: drawn from the weapons that the level allows and the hero can still take. Whoever shows
/// the offers hands the chosen one to <see cref="EquipWeaponsControler.UpdateWeapon"/>.
/// </summary>
public sealed class WeaponOffers(Battle battle)
{
    // What is offered when there is nothing left to learn

    public const int FoodPercent = 30;
    public const int GoldPieces = 100;

    private const int OnceGetCount = 3;
    private const int PassiveWeight = 1; // the place of its weight in the table

    private readonly List<DRWeapon> _pool = []; // of the whole battle
    private readonly List<DRWeapon> _all = [];
    private readonly List<DRWeapon> _normal = [];
    private readonly List<DRWeapon> _passive = [];

    /// <summary>The last draw: weapons to take, to level, or to evolve into what <see cref="ShownAs"/> says.</summary>
    public List<DRWeapon> Options { get; } = [];

    /// <summary>Not all came into the last draw, so another can bring something else.</summary>
    public bool HasOthers { get; private set; }

    private EquipWeaponsControler Owned => battle.controlHero!.weaponControl;

    /// <returns>False when there is nothing left to learn.</returns>
    public bool Draw()
    {
        CheckVaildPools();
        var available = _all.Count;
        var left = Math.Min(battle.difficultyChoosing ? OnceGetCount - 1 : OnceGetCount, available);
        if (left == 0)
            return false;
        Options.Clear();
        _normal.Clear();
        _normal.AddRange(_all.Where(static row => row.Type == (int)WeaponGroupType.Normal));
        _passive.Clear();
        _passive.AddRange(_all.Where(static row => row.Type == (int)WeaponGroupType.Passive));

        for (var sure = Math.Min(left, battle.controlHero!.SpecifySkillCount); sure > 0 && TakeFrom(_normal); sure--)
            left--;
        var weights = battle.controlHero.WeightsSkill;
        for (; left > 0; left--)
        {
            if (weights.Count < 2)
                TakeFrom(_all);
            else if (_normal.Count == 0 || Utils.RandomWeight(weights) == PassiveWeight)
                _ = TakeFrom(_passive) || TakeFrom(_normal);
            else
                _ = TakeFrom(_normal) || TakeFrom(_passive);
        }

        HasOthers = available > Options.Count;
        return true;
    }

    /// <summary>What an option brings: its evolved form if the hero has all that it takes, else itself.</summary>
    public DRWeapon ShownAs(DRWeapon option) => Owned.CheckSuperWeaponAdd(option) ?? option;

    /// <summary>Any weapon that the hero can take now, for one that lies on the field.</summary>
    public DRWeapon? GetRandomWeapon()
    {
        CheckVaildPools();
        return Utils.RandomList(_all) is { } row ? ShownAs(row) : null;
    }

    /// <summary>Two weapons that evolve together are not offered at once, if there is another.</summary>
    private bool TakeFrom(List<DRWeapon> rows)
    {
        if (Utils.RandomList(rows) is not { } row)
            return false;
        if (IsPartnerOffered(row))
        {
            Remove(row);
            if (Utils.RandomList(rows) is not { } other)
                return false;
            row = other;
        }

        Remove(row);
        Options.Add(row);
        return true;
    }

    private void Remove(DRWeapon row)
    {
        _all.Remove(row);
        _normal.Remove(row);
        _passive.Remove(row);
    }

    private bool IsPartnerOffered(DRWeapon row) => row.Type == (int)WeaponGroupType.Normal
        && Options.Exists(option => option.Type == (int)WeaponGroupType.Normal && option.Compose.Contains(row.Id));

    private void CheckVaildPools()
    {
        if (_pool.Count == 0)
            InitRandomPools();
        _all.Clear();
        _all.AddRange(_pool.Where(IsValid));
    }

    private bool IsValid(DRWeapon row)
    {
        if (Owned.GetWeaponeHasEvolution(row) || !Owned.CheckWeaponIfAddPool(row) || Owned.isUnEquipWeapon(row) || IsUseless(row))
            return false;
        var canGrow = Owned.GetWeaponLevel(row.Id) < Const.MaxWeaponLevel - 1;
        return canGrow || (row.Type != (int)WeaponGroupType.Passive && Owned.HasEvolutionWeapon(row, out _));
    }

    /// <summary>A passive that raises nothing in this battle is only taken once, for a weapon to evolve with it.</summary>
    private bool IsUseless(DRWeapon row)
    {
        var raisesNothing = (PassiveType)row.AdditionType switch
        {
            PassiveType.GoldUp => !battle.PaysLoot,
            PassiveType.ExpUp => battle.fightLvUpType == FightLevUpType.Pick,
            _ => false,
        };
        return raisesNothing
            && (Owned.HasWeapon(row) || !Owned.GetVaildNormalWeapons().Exists(weapon => weapon.TableData.Compose.Contains(row.Id)));
    }

    private void InitRandomPools()
    {
        if (battle.Level.LevelWeapon.Count == 0)
        {
            _pool.AddRange(Utils.Table.LoadAll<DRWeapon>().Where(
                row => row.Type is (int)WeaponGroupType.Normal or (int)WeaponGroupType.Passive && AppearCondition(row)));
            return;
        }

        var own = battle.controlHero!.EquipID;
        var partners = Utils.Table.Load<DRWeapon>(own)?.Compose ?? [];
        foreach (var id in new[] { own }.Concat(partners).Concat(battle.Level.LevelWeapon).Distinct())
        {
            if (Utils.Table.Load<DRWeapon>(id) is { } row)
                _pool.Add(row);
        }
    }

    /// <summary>The hero's own weapon, those that everybody knows, and those that the player has earned.</summary>
    public bool AppearCondition(DRWeapon row) => row.Id == battle.controlHero!.EquipID
        || row.AppearConditions == (int)WeaponAppearConditions.Appear
        || (row.AppearConditions == (int)WeaponAppearConditions.FuncLock && ClientEntry.Global.LastPassLevelID > row.ConditionParam);
}
