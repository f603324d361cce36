namespace Gloamfield.Reserve;

/// <summary>A bar of experience in two parts: what is there, and how far something would bring it.</summary>
public sealed class ExperienceScrollbar : Component
{
    public Bar _GreenScrollbar = null!;
    public Bar _OriginalScrollbar = null!;

    /// <param name="changeValue">What would be gained: when it completes the level, what was there is no longer shown.</param>
    /// <param name="addValue">Where the bar would stand then.</param>
    public void SetValue(float ownExp, float needExp, float changeValue, float addValue)
    {
        _OriginalScrollbar.Amount = needExp <= ownExp + changeValue ? 0 : ownExp / needExp;
        _GreenScrollbar.Amount = addValue / needExp;
    }
}
