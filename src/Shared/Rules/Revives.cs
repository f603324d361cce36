using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Shared.Rules;

/// <summary>How often a hero may get up again in one battle, and at what price. Each kind of level has its own terms.</summary>
public readonly record struct Revives(int Limit, int FirstCoins, int CoinsStep, int FirstDiamonds, int DiamondsStep)
{
    /// <summary>The terms are five constants in a row; a kind of level without them has no revives.</summary>
    public static Revives Of(LevelType type, Func<ConstType, int> constant)
    {
        ConstType? limit = type switch
        {
            LevelType.Normal => ConstType.LevelRebornLimit,
            LevelType.Challenge => ConstType.ChallengeRebornLimit,
            LevelType.DailyChallenge => ConstType.DayChallengeRebornLimit,
            LevelType.DailyActivity => ConstType.DailyGoldRebornLimit,
            LevelType.DailyPet => ConstType.DailyPetRebornLimit,
            _ => null,
        };
        return limit is { } first
            ? new Revives(constant(first), constant(first + 1), constant(first + 2), constant(first + 3), constant(first + 4))
            : default;
    }

    /// <param name="used">The revives of this battle so far, however they were paid.</param>
    public int Coins(int used) => FirstCoins + CoinsStep * used;

    /// <inheritdoc cref="Coins"/>
    public int Diamonds(int used) => FirstDiamonds + DiamondsStep * used;
}
