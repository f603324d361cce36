using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>Plays the puppets of an effect from their start whenever it is shown, and hides each when it has played.</summary>
public sealed class SkeletalEffect : GameComponent
{
    private readonly List<Skeleton> _puppets = [];

    protected override void OnWoken() => Object.GetAllBelow(_puppets, evenInactive: true);

    protected override void OnEnabled()
    {
        foreach (var puppet in _puppets)
        {
            puppet.Object.Active = true;
            if (puppet.Clip is { } clip)
                puppet.Play(clip);
        }
    }

    protected override void OnUpdated(float seconds)
    {
        foreach (var puppet in _puppets)
        {
            if (!puppet.IsPlaying)
                puppet.Object.Active = false;
        }
    }
}
