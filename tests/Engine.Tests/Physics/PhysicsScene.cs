/*
 * Sets up a small world for physics tests on top of a TestStage. Objects made here join its stage,
 * and Step drives the physics world directly in steps of 0.02 seconds without running the stage's
 * own clock. Dispose ends the stage.
 */
using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Physics;

/// <summary>A stage with a few words to put colliders into it.</summary>
internal sealed class PhysicsScene : IDisposable
{
    private readonly TestStage _test = new();

    public Stage Stage => _test.Stage;

    public PhysicsWorld World => Stage.Physics;

    public List<string> Errors => _test.Errors;

    public SceneObject Add(string name, Vector2 position, params ReadOnlySpan<Component> components) =>
        AddBelow(null, name, position, components);

    public SceneObject AddBelow(SceneObject? parent, string name, Vector2 position, params ReadOnlySpan<Component> components)
    {
        var thing = new SceneObject(Stage, name, parent);
        // Placed before the components go on, so a collider is added where it belongs.
        thing.Transform.LocalPosition = position;
        foreach (var component in components)
            thing.Add(component);
        return thing;
    }

    public void Step(int count = 1)
    {
        for (; count > 0; count--)
            World.Step(0.02f);
    }

    public void Dispose() => _test.Dispose();
}
