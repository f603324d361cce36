namespace Gloamfield.Client.Battles;

public sealed partial class Battle
{
    /// <summary>Says when the next trap of a kind falls.</summary>
    /// <param name="ResName">The trap's effect.</param>
    /// <param name="DmgRate">Damage in percent of the hero's health.</param>
    public sealed record LevelTrap(string ResName, float DmgRate, float IntervalTime, double Begin)
    {
        public double NextTime { get; private set; } = Begin + IntervalTime;

        /// <summary>True when one is due; then the time to the next begins.</summary>
        public bool IsDue(double now)
        {
            if (now < NextTime)
                return false;
            NextTime = now + IntervalTime;
            return true;
        }
    }
}
