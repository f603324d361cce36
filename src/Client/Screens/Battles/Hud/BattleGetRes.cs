/*
 * Throws twelve copies of a picture out in a ring, gathers them at a counter and makes that
 * counter jump as the first one lands. PlayAnim picks sound, picture and counter, and Throw builds
 * the three-step flight of one copy. The tweens run in real time, and each copy destroys itself at
 * the end of its flight.
 */
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Gold or diamonds from a chest burst out over the field and fly to the head of the screen.</summary>
public sealed class BattleGetRes : GameComponent
{
    private const int Copies = 12;
    private const float BurstWay = 130;
    private const float BurstSeconds = 0.22f;
    private const float FlightSeconds = 0.45f;
    private const float CopyInterval = 0.03f;
    private const float ToldSeconds = 2;

    public Template piece = null!;

    /// <summary>Where gold is counted.</summary>
    public Transform goldAnim = null!;

    /// <summary>Diamonds have no counter in a fight: this one comes for a moment.</summary>
    public Transform diamondAnim = null!;

    public Label diamondLabel = null!;

    public void PlayAnim(bool gold, int amount)
    {
        Utils.Sound.PlaySound(gold ? Audio.AudioIDType.GetRes : Audio.AudioIDType.GetDiamond);
        var counter = gold ? goldAnim : diamondAnim;
        var tweens = Stage.Tweens;
        for (var i = 0; i < Copies; i++)
            Throw(gold ? "items/gold" : "items/diamond", i, counter.Position);
        // Waits 0.22 + 0.45 = 0.67 s, when copy 0 arrives, as it has no pause of its own. Copy 11
        // pauses 0.33 s more and lands after 1 s.
        tweens.PunchScale(counter, new(0.3f), FlightSeconds).Delay(BurstSeconds + FlightSeconds).InRealTime();
        if (gold)
            return;
        diamondAnim.Object.Active = true;
        diamondLabel.SetNumber(amount, '+');
        AutoKillTweener(tweens.Pause(ToldSeconds).InRealTime().OnDone(diamondAnim.Object, static pill => pill.Active = false));
    }

    private void Throw(string picture, int number, Vector2 counter)
    {
        var copy = piece.Create<Image>(Object);
        copy.Picture = Stage.Pictures.Find(picture);
        // Copies stand 30 degrees apart; odd ones go only 0.6 of the way, 78 instead of 130, which
        // makes two rings.
        var way = Transform.Direction(360f / Copies * number) * BurstWay * (number % 2 == 0 ? 1 : 0.6f);
        var tweens = Stage.Tweens;
        tweens.Sequence(
                tweens.MoveLocal(copy.Transform, way, BurstSeconds),
                tweens.Pause(number * CopyInterval),
                tweens.Move(copy.Transform, counter, FlightSeconds).Ease(Ease.InCubic))
            .InRealTime().OwnedBy(copy).OnDone(copy.Object.Destroy);
    }
}
