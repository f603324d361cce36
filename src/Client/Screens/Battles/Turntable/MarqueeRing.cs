using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Engine.Sound;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>
/// The sixteen slots, and the lights that run around them to the winners. Each run is a routine that yields how many real seconds it
/// waits: the fight stands still meanwhile.
/// </summary>
public sealed class MarqueeRing : Component
{
    private const int Side = 5; // slots
    private const float Pitch = 118; // canvas units from slot to slot
    private const float PopInterval = 0.025f;
    private const float StepSeconds = 1 / 30f;
    private const int LightsApart = 5; // slots
    private const int FlashFrom = 10; // the slot in the middle of the lower edge
    private const float PulseSeconds = 0.4f;
    private const float HastyPulseSeconds = 0.2f;
    private const float LookSeconds = 0.5f; // at the winners, before the prizes cover them

    /// <summary>Seconds on each of the last slots before a winner: will it stop here?</summary>
    private static readonly float[] Slowing = [0.06f, 0.1f, 0.17f, 0.3f];

    /// <summary>The template of a slot.</summary>
    public Template Obj = null!;

    private readonly List<int> _lights = []; // the slot of each
    private List<int> _winners = [];
    private IEnumerator<float>? _run;
    private float _wait;
    private SoundHandle _soundHandle;

    /// <summary>A light has stopped on a winner.</summary>
    public event Action? Hit;

    /// <summary>The lights are out: nothing is left to guess or to skip.</summary>
    public event Action? Found;

    /// <summary>All winners are marked.</summary>
    public event Action? Stopped;

    public List<SetImageIcon> ItemList { get; } = [];

    /// <summary>The lights run, and can be skipped.</summary>
    public bool IsStar { get; private set; }

    public void Fill(TurntableDraw draw)
    {
        var amounts = draw.Ring.Select(static prize => prize.Amount).Distinct().Order().ToList();
        foreach (var prize in draw.Ring)
        {
            var cell = Obj.Create<SetImageIcon>(Object);
            cell.Transform.LocalPosition = PlaceOf(ItemList.Count);
            cell.Object.Add(new UIOpenAnim { From = 0.2f, Delay = (ItemList.Count + Side) * PopInterval });
            if (draw is WeaponDraw)
                cell.SetSkillData(prize);
            else
                cell.SetData(Utils.Table.Load<DRItem>(prize.Id)!, prize.Amount, amounts.IndexOf(prize.Amount));
            ItemList.Add(cell);
        }
    }

    /// <param name="isJackpot">The winners lie side by side.</param>
    public void Run(List<int> winners, bool isJackpot)
    {
        (_winners, IsStar) = (winners, true);
        var run = isJackpot ? FiveAnim().Concat(StarAniFire()) : winners.Count == 1 ? StarAniOne() : StarAni();
        Begin(run.Concat(Finish(PulseSeconds)));
    }

    /// <summary>Marks the winners at once.</summary>
    public void InterruptAnim()
    {
        if (IsStar)
            Begin(Finish(HastyPulseSeconds));
    }

    protected override void OnUpdated(float seconds)
    {
        _wait -= Stage.Clock.RealDelta;
        while (_run != null && _wait <= 0)
        {
            if (_run.MoveNext())
                _wait += _run.Current;
            else
                _run = null;
        }

        for (var slot = 0; slot < ItemList.Count; slot++)
            ItemList[slot].IsLit = _lights.Contains(slot);
    }

    protected override void OnDisabled() => StopSound();

    /// <summary>Clockwise from the upper left corner.</summary>
    private static Vector2 PlaceOf(int slot)
    {
        const int half = Side / 2;
        var along = slot % (Side - 1) - half;
        return Pitch * (slot / (Side - 1)) switch
        {
            0 => new Vector2(along, half),
            1 => new Vector2(half, -along),
            2 => new Vector2(-along, -half),
            _ => new Vector2(-half, along),
        };
    }

    private void Begin(IEnumerable<float> run) => (_run, _wait) = (run.GetEnumerator(), 0);

    /// <summary>One light, one prize.</summary>
    private IEnumerable<float> StarAniOne()
    {
        Light([0]);
        return Race(seconds: 1.4f).Concat(Seek(_winners[0]));
    }

    /// <summary>A light for each prize: they race together, then one after another finds its winner.</summary>
    private IEnumerable<float> StarAni()
    {
        Light(_winners.Select(static (_, i) => i * LightsApart));
        foreach (var wait in Race(seconds: 1.25f))
            yield return wait;
        foreach (var winner in _winners)
        {
            Light([_lights[0]]);
            foreach (var wait in Race(seconds: 0.25f).Concat(Seek(winner)))
                yield return wait;
            Mark(winner, PulseSeconds);
            yield return PulseSeconds / 2;
        }
    }

    /// <summary>The whole ring knows before the player does: waves of light run over it, then it flashes.</summary>
    private IEnumerable<float> FiveAnim()
    {
        Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);
        for (var wave = 0; wave < 4; wave++)
        {
            for (var i = 0; i <= TurntableDraw.Slots / 2; i++)
            {
                var (reach, isRising) = (i, wave % 2 == 0);
                Light(Enumerable.Range(0, ItemList.Count).Where(slot => StepsBetween(slot, FlashFrom) <= reach == isRising));
                yield return 0.1f - 0.01f * i;
            }
        }

        for (var flash = 0; flash < 4; flash++)
        {
            Light(Enumerable.Range(0, flash % 2 == 0 ? ItemList.Count : 0));
            if (flash % 2 == 0)
                Utils.Sound.PlaySound(Audio.AudioIDType.TurntablePick);
            yield return 0.3f;
        }
    }

    /// <summary>A train of five lights.</summary>
    private IEnumerable<float> StarAniFire()
    {
        Light(Enumerable.Range(0, TurntableDraw.MostPrizes).Select(static behind => -behind));
        foreach (var wait in Race(seconds: 2.2f).Concat(Seek(_winners[0])))
            yield return wait;
    }

    private IEnumerable<float> Race(float seconds)
    {
        StopSound();
        _soundHandle = Utils.Sound.PlaySound((int)Audio.AudioIDType.Turntableturning, soundLoop: true);
        for (; seconds > 0; seconds -= StepSeconds)
        {
            yield return StepSeconds;
            Step();
        }
    }

    /// <summary>Goes on until the first light stands on a slot, and ever slower before it.</summary>
    private IEnumerable<float> Seek(int winner)
    {
        while (Wrapped(_lights[0] + Slowing.Length) != winner)
        {
            yield return StepSeconds;
            Step();
        }

        StopSound();
        foreach (var wait in Slowing)
        {
            Utils.Sound.PlaySound(Audio.AudioIDType.TurntableShow);
            yield return wait;
            Step();
        }
    }

    private IEnumerable<float> Finish(float pulseSeconds)
    {
        IsStar = false;
        StopSound();
        _lights.Clear();
        Found?.Invoke();
        foreach (var winner in _winners.Where(winner => !ItemList[winner].HighLight.Active))
        {
            Mark(winner, pulseSeconds);
            yield return pulseSeconds * 0.75f;
        }

        ItemList.ForEach(static cell => cell.Dim());
        yield return LookSeconds;
        Stopped?.Invoke();
    }

    private void Mark(int winner, float pulseSeconds)
    {
        Utils.Sound.PlaySound(Audio.AudioIDType.TurntablePick);
        ItemList[winner].SetHighLight(pulseSeconds);
        Hit?.Invoke();
    }

    private void Light(IEnumerable<int> slots)
    {
        _lights.Clear();
        _lights.AddRange(slots.Select(Wrapped));
    }

    private void Step()
    {
        for (var i = 0; i < _lights.Count; i++)
            _lights[i] = Wrapped(_lights[i] + 1);
    }

    private int Wrapped(int slot) => (slot % ItemList.Count + ItemList.Count) % ItemList.Count;

    private int StepsBetween(int one, int other) => Math.Min(Wrapped(one - other), Wrapped(other - one));

    private void StopSound()
    {
        Utils.Sound.StopSound(_soundHandle);
        _soundHandle = default;
    }
}
