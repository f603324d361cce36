using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>Leads the hero as the player wants, from the very next physics step on.</summary>
public sealed class HeroMove : GameComponent
{
    // A crowd can't push a hero who stands, and slows one who wades through it by a sixth.
    private const float StandingMass = 10000;
    private const float WalkingMass = 100;

    private Hero _hero = null!;

    protected override void OnWoken() => _hero = Get<Hero>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        Stage.Physics.Focus = _hero.WPosition;
        if (!Battle.IsValid() || Battle.Instance.GameOver)
        {
            _hero.ActorMove(Vector2.Zero);
            return;
        }

        if (_hero.IsDead || JoystickInstance.Instance is not { } joystick)
            return;
        var stick = joystick.StickDirection;
        _hero.rgdb2d.Mass = stick == Vector2.Zero ? StandingMass : WalkingMass;
        _hero.ActorMove(stick == Vector2.Zero ? stick : Vector2.Normalize(stick) * _hero.Speed);
    }
}
