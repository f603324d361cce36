/*
 * Runs clips against a common clock. Play makes a fresh behaviour for each clip, OnUpdated moves
 * Time and starts or pauses behaviours as their spans are entered or left, and Stop ends them and
 * empties the graph. The set of running behaviours keeps play and pause calls in pairs.
 */
namespace Gloamfield.Reserve.Timelines;

/// <summary>Plays clips, each at its time: those on and below <see cref="Asset"/>.</summary>
public sealed class Timeline : Component
{
    /// <summary>Its own object unless given.</summary>
    public SceneObject? Asset;

    public WrapMode Wrap;

    private readonly List<(PlayableAsset Clip, PlayableBehaviour Behaviour)> _graph = [];
    private readonly HashSet<PlayableBehaviour> _running = [];

    /// <summary>At its end it stops, stays in its last moment, or begins again.</summary>
    public enum WrapMode { None, Hold, Loop }

    public float Time { get; set; }

    /// <summary>
    /// The latest end among the clips: spans 0 to 2 and 1 to 4 give 4, and no clips give 0.
    /// </summary>
    public float Duration { get; private set; }

    public bool IsPlaying { get; private set; }

    public void Play(float startTime = 0)
    {
        Stop();
        var clips = new List<PlayableAsset>();
        (Asset ?? Object).GetAllBelow(clips);
        (Time, IsPlaying, Duration) = (startTime, true, clips.Select(static clip => clip.Start + clip.Duration).DefaultIfEmpty().Max());
        foreach (var clip in clips)
        {
            var behaviour = clip.CreatePlayable();
            _graph.Add((clip, behaviour));
            behaviour.OnGraphStart();
            if (clip.Start > startTime)
                behaviour.OnBehaviourDelay();
        }
    }

    public void Stop()
    {
        IsPlaying = false;
        foreach (var (_, behaviour) in _graph)
        {
            if (_running.Remove(behaviour))
                behaviour.OnBehaviourPause();
            behaviour.OnGraphStop();
        }

        _graph.Clear();
    }

    protected override void OnDisabled() => Stop();

    protected override void OnUpdated(float seconds)
    {
        if (!IsPlaying)
            return;
        // With a Duration of 4, a step of 0.5 from 3.8 loops to about 0.3, but otherwise stops at
        // 4. A Duration of 0 is kept from the remainder, which would be NaN.
        Time = Wrap == WrapMode.Loop && Duration > 0 ? (Time + seconds) % Duration : MathF.Min(Time + seconds, Duration);
        for (var i = 0; i < _graph.Count; i++) // a clip may stop the timeline
        {
            var (clip, behaviour) = _graph[i];
            // Both ends count, so under Hold a clip that ends at Duration keeps running.
            var isDue = Time >= clip.Start && Time <= clip.Start + clip.Duration;
            if (isDue && _running.Add(behaviour))
                behaviour.OnBehaviourPlay();
            else if (!isDue && _running.Remove(behaviour))
                behaviour.OnBehaviourPause();
        }

        // Checked after the loop, so a clip first reached in the last step still gets its play
        // call before Stop pauses it.
        if (Wrap == WrapMode.None && Time >= Duration)
            Stop();
    }
}
