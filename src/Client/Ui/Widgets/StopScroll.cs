using Gloamfield.Engine;

namespace Gloamfield.Client.Ui;

/// <summary>A brake on the list of its object: it does not run on while a popup opens over it.</summary>
public sealed class StopScroll : Component
{
    private const float BrakeSeconds = 0.5f;

    private static StopScroll? _instance;

    /// <summary>The one on its own object, unless the template names another.</summary>
    public Scroller? scroll;

    /// <summary>Where the guide wants the list: 1 is its top, 0 its end.</summary>
    public float GuideScroll = 0.4f;

    private float _brakesFor;

    /// <summary>The one that woke last, while it is there.</summary>
    public static StopScroll? instance => _instance.IsAlive() ? _instance : null;

    /// <summary>The tutorial points at the chest in the shop, or is about to.</summary>
    public static bool ScrollToGuide() => ClientEntry.Guide is { CurGuide: 201 or 202 } or { pageGuide: 201 or 202 };

    public void UpdateScroll()
    {
        scroll!.Stop();
        scroll.HasInertia = false;
        _brakesFor = BrakeSeconds;
    }

    protected override void OnWoken()
    {
        scroll ??= Get<Scroller>() ?? throw new InvalidOperationException($"{this} has no list to brake");
        _instance = this;
    }

    protected override void OnUpdated(float seconds)
    {
        if (_brakesFor > 0 && (_brakesFor -= seconds) <= 0)
            scroll!.HasInertia = true;
    }
}
