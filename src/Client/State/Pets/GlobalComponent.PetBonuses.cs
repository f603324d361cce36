using Gloamfield.Client.Battles.Actors;
using Pet = Gloamfield.Shared.Schema.Pet;

namespace Gloamfield.Client.State;

// What pets add to the hero: numbers, by attribute, and effects. Some effects are rates that raise the pets' own numbers.
public sealed partial class GlobalComponent
{
    /// <summary>The numbers of one pet, as its screen shows them; of one that is not the player's yet, what it would bring.</summary>
    /// <param name="levelsAhead">How many levels higher than it is.</param>
    public IReadOnlyDictionary<int, int> GetUIPetAttributeAdd(int id, int levelsAhead = 0)
    {
        var row = Utils.Table.Load<DRPet>(id)!;
        var star = GetPetStar(row);
        var pet = GetOwnedPet(id)?.Clone() ?? new Pet { PetId = id, Level = 1, Star = 1 };
        pet.Level += levelsAhead;
        var flat =
            from effect in LevelEffectsOf(pet, row).Append(star.EffectId).Select(Utils.Table.Load<DREquipmentEff>)
            where RaisedBy(effect) is ActorAttribute.Ap or ActorAttribute.MaxHp
            select ((int)effect.Param1, (int)effect.Param2);
        return Summed(NumbersOf(pet, row, inBattle: true).Concat(flat));
    }

    /// <summary>What all pets together add: those in battle their own numbers, and every one its skins.</summary>
    public Dictionary<int, int> GetBattlePetAdd() =>
        Summed(OwnedPets.SelectMany(owned => NumbersOf(owned.Pet, owned.Row, owned.Pet.Battle)));

    /// <summary>Ids of the effects that pets grant.</summary>
    public List<int> GetPetEffect() =>
        [.. OwnedPets.SelectMany(owned => EffectsOf(owned.Pet, owned.Row).Where(id => CheckPetEquipEffect(id, owned.Pet.Battle)))];

    /// <summary>Whether a pet's effect goes to the hero.</summary>
    /// <param name="battle">The pet goes to battle.</param>
    public bool CheckPetEquipEffect(int effID, bool battle) =>
        Utils.Table.Load<DREquipmentEff>(effID) is { } effect && (battle || effect.IsAllEffective)
        && RaisedBy(effect) is not (ActorAttribute.PetAtkRate or ActorAttribute.PetHpRate);

    /// <summary>The rates of one pet: its own, and those that others share with all.</summary>
    public void GetPetOwnerAttri(int id, out float apRate, out float hpRate) => (apRate, hpRate) = RatesOf(id, OwnedPets);

    /// <summary>The rates that one effect brings.</summary>
    public void GetPetEquipEffect(int effID, bool petSelf, out float apRate, out float hpRate)
    {
        (apRate, hpRate) = (0, 0);
        if (Utils.Table.Load<DREquipmentEff>(effID) is not { } effect || !(petSelf || effect.IsAllEffective))
            return;
        if (RaisedBy(effect) == ActorAttribute.PetAtkRate)
            apRate = effect.Param2;
        else if (RaisedBy(effect) == ActorAttribute.PetHpRate)
            hpRate = effect.Param2;
    }

    /// <summary>A number of a pet, raised by the rate that belongs to it.</summary>
    public int PetAttr(int attriType, int oldVal, float apRate, float hpRate)
    {
        var rate = (ActorAttribute)attriType switch { ActorAttribute.Ap => apRate, ActorAttribute.MaxHp => hpRate, _ => 0 };
        return rate > 0 ? (int)((rate + 1) * oldVal) : oldVal;
    }

    /// <summary>A pet's numbers with its rates, rounded once: its screen and the battle agree to the point.</summary>
    private IEnumerable<(int Attribute, int Value)> NumbersOf(Pet pet, DRPet row, bool inBattle)
    {
        var others = OwnedPets.Where(owned => owned.Pet.PetId != pet.PetId);
        var (apRate, hpRate) = RatesOf(pet.PetId, others.Append((pet, row)));
        var own = inBattle ? GrowthOf(pet, GetPetStar(row)) : [];
        return Summed(own.Concat(SkinBonusesOf(pet))).Select(sum => (sum.Key, PetAttr(sum.Key, sum.Value, apRate, hpRate)));
    }

    private (float Attack, float Health) RatesOf(int id, IEnumerable<(Pet, DRPet)> pets)
    {
        var (apRate, hpRate) = (0f, 0f);
        foreach (var (pet, row) in pets)
        {
            foreach (var effect in EffectsOf(pet, row))
            {
                GetPetEquipEffect(effect, petSelf: pet.PetId == id, out var attack, out var health);
                (apRate, hpRate) = (apRate + attack, hpRate + health);
            }
        }

        return (apRate, hpRate);
    }

    /// <summary>None for an effect that does something else, or only at times.</summary>
    private static ActorAttribute? RaisedBy(DREquipmentEff? effect) =>
        effect is { Condition: (int)EquipmentEffCondition.Always, Type: (int)EquipmentEffType.Attribute }
            ? (ActorAttribute)effect.Param1
            : null;

    private static IEnumerable<int> LevelEffectsOf(Pet pet, DRPet row) =>
        row.LevelEffect.TakeWhile(step => step.Key <= pet.Level).Select(static step => step.Value);

    private static IEnumerable<int> EffectsOf(Pet pet, DRPet row) => LevelEffectsOf(pet, row).Concat(
        from star in Utils.Table.LoadAll<DRPetStarAttr>()
        where star.BelongPet == pet.PetId && star.StarLv <= pet.Star
        select star.EffectId);

    private static IEnumerable<(int Attribute, int Value)> GrowthOf(Pet pet, DRPetStarAttr star) =>
        star.BaseAttr.Select(static part => (part.Key, part.Value))
            .Concat(star.GrowAttr.Select(part => (part.Key, part.Value * (pet.Level - 1))));

    private static IEnumerable<(int Attribute, int Value)> SkinBonusesOf(Pet pet) =>
        pet.SkinList.SelectMany(static id => Utils.Table.Load<DRPetGuise>(id)?.Attr ?? []).Select(static part => (part.Key, part.Value));

    private static Dictionary<int, int> Summed(IEnumerable<(int Attribute, int Value)> parts) =>
        parts.AggregateBy(static part => part.Attribute, 0, static (sum, part) => sum + part.Value).ToDictionary();
}
