namespace Gloamfield.Balance.Course;

/// <summary>Waits until he is strong enough, which the game tells nobody.</summary>
internal sealed class Patient : Temper
{
    private const float SafeTrial = 1.7f; // of the power at which he dares its level

    public override bool Dares(int level, List<Fight> today) =>
        Strength.Power >= Needs.Dared(Needs.MainLevelOf(level)) * (Needs.IsMain(level) ? 1 : SafeTrial);
}
