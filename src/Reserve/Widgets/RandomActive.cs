using Gloamfield.Engine.Time;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets things appear one after another, at uneven intervals, each time it is shown.</summary>
public sealed class RandomActive : Component
{
    public float delayFixed = 0.25f;

    /// <summary>The least and the most seconds that are added by chance.</summary>
    public Vector2 RandomTime = new(0, 0.5f);

    public List<SceneObject> objList = [];

    /// <summary>Lets one more thing appear after such an interval.</summary>
    public void Active(SceneObject obj) => StartRoutine(Show([obj]));

    protected override void OnEnabled() => StartRoutine(Show([.. objList]));

    protected override void OnDisabled()
    {
        StopRoutines();
        objList.ForEach(static thing => Utils.SetObjActive(thing, false));
    }

    private IEnumerator<Wait> Show(SceneObject[] things)
    {
        foreach (var thing in things)
        {
            yield return Wait.Seconds(delayFixed + Utils.RandomFloat(RandomTime.X, RandomTime.Y));
            Utils.SetObjActive(thing, true);
        }
    }
}
