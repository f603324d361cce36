using Gloamfield.Engine;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.View;

/// <summary>The numbers that rise from what is hit. They come from a pool: dozens begin in every second.</summary>
/// <remarks>Numbers on top of each other read as false ones: a hit steps aside, and where there is no room it passes unseen.</remarks>
public sealed class DamageTextGenerate : GameComponent
{
    private const int Prepared = 200;
    private const int MostSeen = 12;
    private const float LargeRoom = 1.4f; // as much to each side for a number that is large
    private const float ScreenHead = 3.2f; // units at the upper edge of the view: from there it would rise into the clock

    private static readonly Area OverHero = new(new(-0.85f, -1.1f), new(0.85f, 1.5f)); // from his foot: what begins there hides him
    private static readonly Vector2 BesideBar = new(0.95f, 0.1f);
    private static readonly Vector2 Room = new(0.95f, 0.5f); // units that one number keeps for itself
    private static readonly Vector2[] Steps = [new(0, 0), new(-1, -0.3f), new(1, -0.3f)]; // aside, in such rooms

    public Template DamageText = null!;

    private readonly Queue<DamageText> _pools = new();
    private readonly Queue<DamageText> _useList = new(); // all take equally long: the first one ends first
    private DamageText? _lastHeal;

    /// <summary>How many are seen now.</summary>
    public int UseCount => _useList.Count;

    /// <param name="multiple">The damage as a multiple of the attacker's attack.</param>
    public void PopText(PopTextType type, int content, Vector2 position, float multiple, bool isLasting)
    {
        if (type == PopTextType.Treatment)
        {
            position += BesideBar;
            if (_lastHeal?.TryAddHeal(content, position) == true)
                return;
        }

        var room = View.DamageText.IsLarge(type, multiple) ? LargeRoom * Room : Room;
        var place = FindRoom(position, room, type == PopTextType.NormalDmg ? MostSeen : 2 * MostSeen);
        if (place == null && IsHit(type))
            return;
        var text = Spawn();
        text.Object.Active = true;
        text.SetText(type, content, place ?? position, multiple, isLasting);
        _useList.Enqueue(text);
        if (type == PopTextType.Treatment)
            _lastHeal = text;
    }

    protected override void OnWoken()
    {
        if (!ClientEntry.Global.FightDamageText)
            return;
        for (var i = 0; i < Prepared; i++)
            Return(DamageText.Create<DamageText>(Object));
    }

    protected override void OnUpdated(float seconds)
    {
        for (var left = _useList.Count; left > 0; left--)
        {
            var text = _useList.Dequeue();
            if (!text.Advance(seconds))
            {
                Return(text);
                continue;
            }

            if (IsHit(text.TextType) && HidesHero(text.From)) // he has walked into it
                text.Object.Active = false;
            _useList.Enqueue(text);
        }
    }

    private static bool IsHit(PopTextType type) => type is not (PopTextType.Treatment or PopTextType.Gold);

    private static bool HidesHero(Vector2 place) =>
        Battle.Instance.controlHero is { } hero && OverHero.Contains(place - hero.WPosition);

    private static bool IsInView(Vector2 place) =>
        LogicSceneBase.LogicCamera?.mainCamera.WorldView is not { } view || view.Contains(place) && place.Y < view.Max.Y - ScreenHead;

    private DamageText Spawn() => _pools.Count > 0 ? _pools.Dequeue() : DamageText.Create<DamageText>(Object);

    private Vector2? FindRoom(Vector2 position, Vector2 room, int mostSeen)
    {
        foreach (var step in Steps)
        {
            if (IsFree(position + step * room, room, mostSeen))
                return position + step * room;
        }

        return null;
    }

    private bool IsFree(Vector2 place, Vector2 room, int mostSeen)
    {
        if (HidesHero(place) || !IsInView(place))
            return false;
        var seen = 0;
        foreach (var other in _useList)
        {
            if (!other.Object.Active)
                continue;
            var (begun, now) = ((other.From - place) / room, (other.TF.Position - place) / room);
            if (++seen >= mostSeen || MathF.Abs(begun.X) < 0.99f && begun.Y < 0.99f && now.Y > -0.99f) // also one that has risen to here
                return false;
        }

        return true;
    }

    private void Return(DamageText text)
    {
        text.Object.Active = false;
        _pools.Enqueue(text);
    }
}
