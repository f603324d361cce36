namespace Gloamfield.Reserve.Shop;

/// <summary>Keeps the countdown of an entry out of sight, for a way to the offers that is not to hurry the player.</summary>
public sealed class LimitGiftCountDown : Component
{
    /// <summary>Its object's own, unless another is named.</summary>
    public CountdownCommon? countdown;

    /// <summary>The gate of the entry that it lies in.</summary>
    public CheckFuncOpen? func;

    protected override void OnWoken()
    {
        countdown ??= Get<CountdownCommon>();
        func ??= Object.GetAbove<CheckFuncOpen>();
        countdown?.Object.Active = false;
    }
}
