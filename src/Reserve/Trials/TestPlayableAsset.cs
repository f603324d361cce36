/*
 * Turns the asset's settings into a running behaviour, which writes a log line for each callback
 * and moves the object on play and on pause.
 */
using Gloamfield.Engine;
using Gloamfield.Reserve.Timelines;

namespace Gloamfield.Reserve.Trials;

/// <summary>A clip that logs all that happens to it, and holds an object in another place while it runs.</summary>
public sealed class TestPlayableAsset : PlayableAsset
{
    public SceneObject? go;
    public Vector2 pos;

    public override PlayableBehaviour CreatePlayable() => new TestPlayableBehaviour(go, pos, Stage.Log);
}

public sealed class TestPlayableBehaviour(SceneObject? go, Vector2 pos, Log log) : PlayableBehaviour
{
    public override void OnGraphStart() => log.Info("OnGraphStart++++++++");

    public override void OnGraphStop() => log.Info("OnGraphStop---");

    public override void OnBehaviourDelay() => log.Info("OnBehaviourPause-------------");

    public override void OnBehaviourPlay() => Move("OnBehaviourPlay....", pos);

    /// <summary>
    /// The place before the clip isn't remembered: an object that stood at (3, 4) ends at (0, 0).
    /// </summary>
    public override void OnBehaviourPause() => Move("OnBehaviourPause....", Vector2.Zero);

    private void Move(string why, Vector2 to)
    {
        log.Info(why);
        // With no object set, the assignment is skipped, so the clip still logs.
        go?.Transform.Position = to;
    }
}
