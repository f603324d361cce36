using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Shared.Rules;

/// <summary>What running month cards and the track of watched films add up to, at the moment when it is made.</summary>
public sealed class Perks
{
    private readonly Dictionary<PrivilegeType, float> _normal = [];
    private readonly Dictionary<PrivilegeType, float> _special = [];
    private readonly List<DRKeyEvolved> _unlocked;

    /// <summary>A card or privilege that the tables no longer know gives nothing.</summary>
    public Perks(MonthCards cards, AdvertisementTotal track, long now, Func<int, DRMonth?> findCard, Func<int, DRKeyEvolved?> findPerk)
    {
        _unlocked = [.. track.Privilege.Select(findPerk).OfType<DRKeyEvolved>()];
        foreach (var card in cards.MonthCardList)
        {
            if (!IsRunning(card, now) || findCard(card.CardId) is not { } row)
                continue;
            AddUp(row.NormalPrivilege, _normal);
            AddUp(row.SpecialPrivilege, _special);
        }
    }

    public static Perks None { get; } = new(new MonthCards(), new AdvertisementTotal(), 0, _ => null, _ => null);

    public IReadOnlyDictionary<PrivilegeType, float> Normal => _normal;

    public IReadOnlyDictionary<PrivilegeType, float> Special => _special;

    /// <summary>Percent more from the patrol.</summary>
    public float PatrolBonus => Of(PrivilegeType.PatrolIncome);

    /// <summary>Films count as watched without being played.</summary>
    public bool NoAds => Of(PrivilegeType.NoAds) > 0;

    public static bool IsRunning(MonthCard card, long now) => card.BuyTime <= now && now < card.EndTime;

    /// <summary>What the cards give; for the patrol's income, together with the track.</summary>
    public float Of(PrivilegeType privilege)
    {
        var ofCards = _normal.GetValueOrDefault(privilege) + _special.GetValueOrDefault(privilege);
        return privilege == PrivilegeType.PatrolIncome ? ofCards + Of(Perk.AddPatrolIncome) : ofCards;
    }

    /// <summary>What the track gives; the patrol's income in percent.</summary>
    public float Of(Perk perk)
    {
        var sum = 0f;
        foreach (var row in _unlocked)
            sum += row.Attribute.GetValueOrDefault((int)perk) * (perk == Perk.AddPatrolIncome ? 100 : 1);
        return sum;
    }

    /// <summary>Free uses or hours that the track gives: only the whole ones of each privilege count.</summary>
    public int Times(Perk perk)
    {
        var sum = 0;
        foreach (var row in _unlocked)
            sum += (int)row.Attribute.GetValueOrDefault((int)perk);
        return sum;
    }

    private static void AddUp(Dictionary<int, int> privileges, Dictionary<PrivilegeType, float> sums)
    {
        foreach (var (privilege, amount) in privileges)
            sums[(PrivilegeType)privilege] = sums.GetValueOrDefault((PrivilegeType)privilege) + amount;
    }
}
