using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>Cards held like a hand. The picked one stands upright and larger; at first that is the one in the middle.</summary>
public sealed class CardFan : UiPart
{
    private const float PickedScale = 1.1f;
    private const float OtherScale = 0.88f;
    private const float Lean = 5;
    private const float Seconds = 0.2f;

    public UILogicButton[] cards = [];

    private int? _picked;

    /// <summary>The player has picked another card.</summary>
    public event Action<int>? Changed;

    /// <summary>Setting it tells nobody.</summary>
    public int Picked
    {
        get => _picked ?? cards.Length / 2;
        set
        {
            _picked = value;
            Spread();
        }
    }

    protected override void OnWoken()
    {
        foreach (var (index, card) in cards.Index())
            card.Clicked += () => Pick(index);
    }

    protected override void OnEnabled() => Spread();

    private void Pick(int index)
    {
        if (index == Picked)
            return;
        Picked = index;
        Changed?.Invoke(index);
    }

    private void Spread()
    {
        if (!IsWorking)
            return;
        Stage.Tweens.Kill(this);
        foreach (var (index, card) in cards.Index())
        {
            card.Object.Find("Body/picked")!.Active = index == Picked;
            Stage.Tweens.Scale(card.Rect, index == Picked ? PickedScale : OtherScale, Seconds)
                .Ease(Ease.OutBack).InRealTime().OwnedBy(this);
            Stage.Tweens.Rotate(card.Rect, Lean * Math.Sign(Picked - index), Seconds).InRealTime().OwnedBy(this);
        }
    }
}
