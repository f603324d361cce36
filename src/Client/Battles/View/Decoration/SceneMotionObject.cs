using Gloamfield.Engine;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>
/// Keeps a piece of scenery moving along marks: round a circuit, to and fro with rests, or in a plain loop. The marks are read
/// once, where they stand in the world at the start.
/// </summary>
/// <example><![CDATA[
/// <Object name="Crow">
///   <SceneMotionObject WaitTime="1,3" PerTime="2" MoveAnimName="walk" IdleAnimName="idle" />
///   <Object name="pathNodes"> <Object position="0,0" /> <Object position="3,1" /> </Object>
///   <Object name="skeletalCtrl"> <Skeleton Data="..." /> <SkeletalAnimation /> </Object>
/// </Object>
/// ]]></example>
public sealed class SceneMotionObject : ComponentBase, IGizmos
{
    public List<Transform>? pathNodes;

    /// <summary>After the last mark it goes straight back to the first, for ever.</summary>
    public bool closedLoop;

    /// <summary>The shortest and the longest rest in seconds. With a rest it walks to and fro.</summary>
    public Vector2 WaitTime;

    /// <summary>Seconds for each mark.</summary>
    public float PerTime = 1;

    /// <summary>Seconds for the way back of a circuit.</summary>
    public float BackTime = 1;

    public Ease easeType = Ease.Linear;

    /// <summary>Runs of a plain loop; -1 never ends.</summary>
    public int loopCount = -1;

    public LoopType loopType;

    public SkeletalAnimation? skeletalCtrl;
    public string MoveAnimName = "";
    public string IdleAnimName = "";

    private Vector2[] _paths = [];
    private Vector2[] _reversePaths = [];
    private Tween _tween;

    /// <summary>Whether the next run begins at the start again or goes back the way it came.</summary>
    public enum LoopType { Restart, Yoyo }

    /// <summary>Stops a circuit or a walk where it is.</summary>
    public void ClearTween() => _tween.Kill();

    public void OnDrawGizmos(Gizmos gizmos)
    {
        var red = new Color(255, 0, 0);
        for (var i = 0; i < _paths.Length; i++)
        {
            gizmos.DrawSphere(_paths[i], Gizmos.MarkRadius, red);
            if (i > 0)
                gizmos.DrawLine(_paths[i - 1], _paths[i], red);
        }
    }

    protected override void CpnStart()
    {
        if (pathNodes is not { Count: > 0 })
            return;
        _paths = [.. pathNodes.Select(node => node.Position)];
        _reversePaths = [.. Enumerable.Reverse(_paths)];
        if (closedLoop)
            Appear();
        else if (WaitTime != Vector2.Zero)
            Walk(_paths);
        else
            Loop();
    }

    private void Loop()
    {
        var run = Follow(_paths);
        if (loopType == LoopType.Yoyo)
            run.BackAndForth();
        if (loopCount < 0)
            run.Loop();
        else
            run.Loop(loopCount);
    }

    private void Appear() => _tween = Follow(_paths).OnDone(this, static self => self.Back());

    private void Back() =>
        _tween = Stage.Tweens.Move(Transform, _paths[0], BackTime).Ease(easeType).OwnedBy(this).OnDone(this, static self => self.Appear());

    private void Walk(Vector2[] way)
    {
        PlaySkeletalAnim(MoveAnimName);
        _tween = Follow(way).OnDone(() => Rest(next: way == _paths ? _reversePaths : _paths));
    }

    private void Rest(Vector2[] next)
    {
        PlaySkeletalAnim(IdleAnimName);
        _tween = Stage.Tweens.Pause(Utils.RandomFloat(WaitTime.X, WaitTime.Y)).OwnedBy(this).OnDone(() => Walk(next));
    }

    private Tween Follow(Vector2[] way)
    {
        // The curve begins where the object stands: the same point twice would tie a knot into it.
        var standsOnFirst = way.Length > 1 && Vector2.Distance(way[0], Transform.Position) < 0.001f;
        return Stage.Tweens.MoveAlong(Transform, way.AsSpan(standsOnFirst ? 1 : 0), PerTime * way.Length).Ease(easeType).OwnedBy(this);
    }

    private void PlaySkeletalAnim(string name)
    {
        if (name != "")
            skeletalCtrl?.PlayLoop(name);
    }
}
