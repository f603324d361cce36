using System.Numerics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Motion;

/// <summary>
/// A tween at work, behind the <see cref="Tween"/> that the game holds. Either it changes a property, or it has parts that it
/// plays; with neither it is a pause or a call. It is used again and again: the version tells its lives apart.
/// </summary>
internal sealed class TweenState
{
    public const int Endless = int.MaxValue;

    private enum Place { Start, Between, End }

    private Place _place;
    private double _time; // since the start, delay included
    private int _loop;
    private bool _knowsFrom;

    public int Version { get; private set; } = 1;

    /// <summary>The last life that was ended early.</summary>
    public int KilledVersion { get; private set; }

    // What it changes
    public TweenProperty? Property { get; set; }
    public object? Target { get; set; }
    public Delegate? Apply { get; set; }
    public Vector4 From { get; set; }
    public Vector4 To { get; set; }
    public bool IsRelative { get; set; }
    public SmoothPath? Path { get; set; } // stays for the next life
    public bool FollowsPath { get; set; }

    // How
    public Ease Ease { get; set; }
    public double Delay { get; set; }
    public double Duration { get; set; }
    public int Loops { get; set; } = 1;
    public bool TurnsBack { get; set; }
    public bool IsReal { get; set; }
    public bool IsPaused { get; set; }
    public bool IsKept { get; set; }
    public IMortal? Subject { get; set; } // what it changes, if that can be destroyed
    public IMortal? Owner { get; set; }
    public string? Name { get; set; }
    public Callback OnStep { get; set; }
    public Callback OnDone { get; set; }
    public Action? Awaiting { get; set; }

    // Its place in a sequence
    public bool IsPart { get; private set; }
    public double Begin { get; private set; }
    public double End { get; private set; }
    public List<TweenState> Parts { get; } = [];

    public bool IsDead { get; private set; }

    public bool IsAtEnd => _place == Place.End;

    public double Total => Delay + (Loops == Endless ? double.PositiveInfinity : Duration * Loops);

    public void Add(TweenState part, double begin)
    {
        if (part.IsPart)
            throw new InvalidOperationException("this tween is part of another sequence");
        if (part.Loops == Endless)
            throw new InvalidOperationException("an endless tween can't be part of a sequence");
        part.IsPart = true;
        part.Begin = begin;
        part.End = begin + part.Total;
        Duration = Math.Max(Duration, part.End);
        Parts.Add(part);
    }

    /// <summary>Begins there, not where the property stands at its first step.</summary>
    public void SetFrom(Vector4 from)
    {
        From = from;
        _knowsFrom = true;
    }

    public void Advance(double seconds) => Seek(Math.Min(_time + seconds, Total), back: false, isQuiet: false);

    public void GoToEnd() => Seek(Total, back: false, isQuiet: false);

    public void GoToStart()
    {
        if (_place != Place.Start)
            Seek(0, back: true, isQuiet: true);
        _time = 0;
    }

    /// <summary>Sets everything to how it stands at a time since the start.</summary>
    /// <param name="isQuiet">Makes no calls: on the way back, and where loops are only passed.</param>
    private void Seek(double time, bool back, bool isQuiet)
    {
        _time = time;
        var played = time - Delay;
        if (played < 0)
        {
            if (!back)
                return;
            played = 0;
        }

        var isAtEnd = !back && time >= Total;
        var loop = isAtEnd ? Loops - 1 : Duration > 0 ? (int)Math.Min(played / Duration, Loops - 1) : 0;
        PassLoops(loop, isQuiet);
        Show(isAtEnd ? Duration : Math.Min(played - loop * Duration, Duration), back, isQuiet);
        _place = isAtEnd ? Place.End : back && time <= 0 ? Place.Start : Place.Between;
        if (isQuiet || IsDead)
            return;
        OnStep.Invoke();
        if (isAtEnd && !IsDead)
            OnDone.Invoke();
    }

    /// <summary>Ends this life: whoever still holds it holds nothing.</summary>
    public void Die(bool isKilled)
    {
        if (isKilled)
            KilledVersion = Version;
        Version++;
        IsDead = true;
        foreach (var part in Parts)
        {
            if (!part.IsDead)
                part.Die(isKilled);
        }
    }

    /// <summary>Whether it has nothing left to live for: its owner is gone, or all that it changes.</summary>
    public bool IsOrphan()
    {
        if (Owner != null && Owner.IsDestroyed)
            return true;
        var (here, gone) = (0, 0);
        CountSubjects(ref here, ref gone);
        return gone > 0 && here == 0;
    }

    public bool BelongsTo(IMortal owner) => Belongs(Subject, owner) || Belongs(Owner, owner);

    /// <summary>Ready for the next life.</summary>
    public void Clear()
    {
        Parts.Clear();
        (_place, _time, _loop, _knowsFrom) = (Place.Start, 0, 0, false);
        (Property, Target, Apply, IsRelative, FollowsPath) = (null, null, null, false, false);
        (Ease, Delay, Duration, Loops, TurnsBack) = (default, 0, 0, 1, false);
        (IsReal, IsPaused, IsKept, IsPart, IsDead) = (false, false, false, false, false);
        (Subject, Owner, Name, OnStep, OnDone, Awaiting) = (null, null, null, default, default, null);
    }

    /// <summary>The owner itself, or a component of the object that is the owner.</summary>
    private static bool Belongs(IMortal? thing, IMortal owner) =>
        thing != null && (thing == owner || thing is Component component && component.Object == owner);

    private void CountSubjects(ref int here, ref int gone)
    {
        if (IsDead || Subject is { IsDestroyed: true })
            gone++;
        else if (Subject != null)
            here++;
        foreach (var part in Parts)
            part.CountSubjects(ref here, ref gone);
    }

    /// <summary>Plays every loop between the last one shown and this one to its end, so that nothing in it is left out.</summary>
    private void PassLoops(int loop, bool isQuiet)
    {
        while (_loop < loop)
        {
            Show(Duration, back: false, isQuiet);
            _loop++;
            if (!TurnsBack)
                Show(0, back: true, isQuiet: true);
        }

        while (_loop > loop)
        {
            Show(0, back: true, isQuiet: true);
            _loop--;
            if (!TurnsBack)
                Show(Duration, back: false, isQuiet: true);
        }
    }

    private void Show(double time, bool back, bool isQuiet)
    {
        if (IsDead)
            return; // killed by a call that it made just now
        if (TurnsBack && _loop % 2 == 1)
        {
            time = Duration - time;
            back = !back;
            isQuiet = true;
        }

        if (Parts.Count > 0)
            ShowParts(time, back, isQuiet);
        else if (Property != null && Subject is not { IsDestroyed: true })
            ShowValue(Duration > 0 ? (float)(time / Duration) : back ? 0 : 1);
    }

    private void ShowParts(double time, bool back, bool isQuiet)
    {
        if (back)
        {
            for (var i = Parts.Count - 1; i >= 0; i--)
            {
                var part = Parts[i];
                if (!part.IsDead && part._place != Place.Start && time < part.End)
                    part.Seek(Math.Max(0, time - part.Begin), back: true, isQuiet: true);
            }
        }
        else
        {
            for (var i = 0; i < Parts.Count && !IsDead; i++)
            {
                var part = Parts[i];
                if (!part.IsDead && part._place != Place.End && time >= part.Begin)
                    part.Seek(time >= part.End ? part.Total : time - part.Begin, back: false, isQuiet);
            }
        }
    }

    private void ShowValue(float share)
    {
        if (!_knowsFrom)
        {
            SetFrom(Property!.Read(Target!));
            if (IsRelative)
                To += From;
            if (FollowsPath)
                Path!.Lay(new Vector2(From.X, From.Y));
        }

        var eased = Ease.At(share);
        var value = FollowsPath ? TweenProperty.Pack(Path!.At(eased)) : From + (To - From) * eased;
        Property!.Write(Target!, Apply, value);
    }
}
