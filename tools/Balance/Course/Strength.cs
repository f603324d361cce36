using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Balance.Course;

/// <summary>How far the player of the running game has come.</summary>
internal static class Strength
{
    /// <summary>The mean of the hero's attack and health as multiples of the base, so that their product is its square.</summary>
    public static double Power => Math.Sqrt(Hero.Atk / BaseOf(ActorAttribute.Ap) * Hero.Hp / BaseOf(ActorAttribute.MaxHp));

    public static int TrialsWon => Global._ChallengeInfo.Data.Count(static trial => trial.Value.LevelDone > 0);

    private static GlobalComponent Global => ClientEntry.Global;

    private static HeroModel Hero => Global.heroModel;

    /// <summary>Where the power comes from, and what lies unspent: the rest of the power is the base and what adds in percent.</summary>
    public static string Describe()
    {
        var gear = Global.GetWearAllEquipData().OrderBy(static piece => piece.Table.Part).ToList();
        var charms = Global.GetAllAccessoryEquipList();
        var drawings = gear.Sum(static piece => Global.GetOwned(GlobalComponent.GearLevels.DrawingFor(piece.Table).Id));
        return FormattableString.Invariant(
            $"""
            gear {Share(AttriOriginType.Type.Equip):0.0} ({List(gear, static piece => $"q{piece.Table.QualityLevel}.{piece.Level}")}),
            talents {Share(AttriOriginType.Type.Talent):0.0} ({Global._EvolveInfo.Commons}, key {Global._EvolveInfo.Special}),
            pets {Share(AttriOriginType.Type.Pet):0.0} ({List(Global.GetPetBattleList(), static pet => $"s{pet.Star}.{pet.Level}")}),
            charms {Share(AttriOriginType.Type.Accssory):0.0} ({List(charms, static charm => $"q{charm.Table.QualityLevel}")});
            player level {Global._Wallet.Level}, trials {TrialsWon}; unspent: gold {Global._Wallet.Gold}, drawings {drawings},
            crystals {Global.GetOwned(ItemIds.Crystals)}, food {Global.PetFood}, energy {Global._Wallet.Energe}
            """).ReplaceLineEndings(" ");
    }

    private static double BaseOf(ActorAttribute attribute) => Hero.GetData(attribute, AttriOriginType.Type.Base);

    private static double Share(AttriOriginType.Type source) =>
        new[] { ActorAttribute.Ap, ActorAttribute.MaxHp }.Average(attribute => Hero.GetData(attribute, source) / BaseOf(attribute));

    private static string List<T>(IEnumerable<T> things, Func<T, string> name) => string.Join(' ', things.Select(name));
}
