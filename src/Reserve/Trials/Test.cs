using Gloamfield.Engine.Input;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Trials;

/// <summary>What <see cref="Test"/> makes by the hundred.</summary>
public sealed class Test2 : Component;

/// <summary>A load to measure: the key C makes 200 copies, one a step, and two switches search through them in every step.</summary>
public sealed class Test : Component
{
    private const float SearchRadius = 500;

    public Template Perfab = null!;
    public SceneObject root = null!;

    /// <summary>Copies still to be made.</summary>
    public int createCount;

    /// <summary>Asks the physics for all enemies around.</summary>
    public bool loopOverlap;

    /// <summary>Weeds out the copies that were switched off.</summary>
    public bool loopData;

    private readonly Collider[] _results = new Collider[512];

    /// <summary>The copies, by the count at which they were made.</summary>
    public Dictionary<int, List<Test2>> cache { get; } = [];

    protected override void OnUpdated(float seconds)
    {
        if (Stage.Input.WasPressed(Key.C))
            createCount = 200;
        if (createCount > 0)
            Make(createCount--);
        if (loopOverlap)
            Overlap();
        if (loopData)
            Weed();
    }

    private void Make(int number)
    {
        var copy = Perfab.Create(root);
        copy.Active = true;
        cache.TryAdd(number, []);
        cache[number].Add(copy.GetOrAdd<Test2>());
    }

    private void Overlap()
    {
        var count = Stage.Physics.OverlapCircle(Transform.Position, SearchRadius, 1u << Const.Layer.EnemyLayer, _results);
        foreach (var hit in _results.AsSpan(0, count))
            hit.Get<Test2>();
    }

    private void Weed()
    {
        foreach (var copies in cache.Values)
            copies.RemoveAll(static copy => !copy.Object.Active);
    }
}
