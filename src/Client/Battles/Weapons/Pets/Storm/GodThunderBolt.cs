using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

/// <summary>One bolt of a storm. It hurts when it reaches the ground.</summary>
public sealed class GodThunderBolt : Effect
{
    private GodThunderEff _storm = null!;
    private IAtkable _target = null!;
    private Action? _strike;

    public void Init(GodThunderEff storm, IAtkable target, Vector2 place)
    {
        (_storm, _target) = (storm, target);
        SetEffect(place);
        SetHitEvent(_strike ??= () => _storm.Strike(_target));
    }
}
