using Gloamfield.Engine;

namespace Gloamfield.Bench;

/// <summary>What a step leaves for the garbage collector.</summary>
public static class StepBench
{
    /// <summary>Bytes a step, with a thousand objects that turn and grow.</summary>
    public static double BytesPerStep()
    {
        const int steps = 600;
        using var stage = new Stage(new StageSettings { Seed = 1 });
        for (var i = 0; i < 1000; i++)
            new SceneObject(stage, "Thing").Add<Turning>();
        stage.Run(seconds: 2);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < steps; i++)
            stage.Step();
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / steps;
    }

    private sealed class Turning : Component
    {
        protected internal override void OnUpdated(float seconds)
        {
            Transform.LocalRotation += 90 * seconds;
            Transform.LocalScale *= 1 + 0.01f * seconds;
        }
    }
}
