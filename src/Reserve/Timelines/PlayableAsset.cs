namespace Gloamfield.Reserve.Timelines;

/// <summary>One clip of a <see cref="Timeline"/>: when it runs, and what it does.</summary>
public abstract class PlayableAsset : Component
{
    /// <summary>Seconds into the timeline.</summary>
    public float Start;

    public float Duration = 1;

    /// <summary>Called for each playing of the timeline.</summary>
    public abstract PlayableBehaviour CreatePlayable();
}

public abstract class PlayableBehaviour
{
    public virtual void OnGraphStart() { }

    public virtual void OnGraphStop() { }

    /// <summary>The timeline has begun, but the clip's own time is still to come.</summary>
    public virtual void OnBehaviourDelay() { }

    public virtual void OnBehaviourPlay() { }

    public virtual void OnBehaviourPause() { }
}
