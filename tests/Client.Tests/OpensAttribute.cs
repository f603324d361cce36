using System.Reflection;
using Xunit.Sdk;

namespace Gloamfield.Client.Tests;

/// <summary>
/// Marks the journey that shows a player's way to some screens, and fails it when the game does not open them. Every screen needs
/// one. What a test opens itself, between two steps of the game, does not count.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class OpensAttribute(params string[] screens) : BeforeAfterTestAttribute
{
    private static readonly HashSet<string> Awaited = [];

    public IReadOnlyList<string> Screens => screens;

    /// <summary>Takes a step of the game, and notes what opens in it.</summary>
    public static void Watch(Action step)
    {
        var before = Awaited.Count > 0 ? AwaitedScreens() : null;
        step();
        if (before != null)
            Awaited.ExceptWith(AwaitedScreens().Except(before).Select(static screen => screen.GetType().Name));
    }

    public override void Before(MethodInfo methodUnderTest) => Awaited.UnionWith(screens);

    public override void After(MethodInfo methodUnderTest)
    {
        var missed = string.Join(", ", Awaited);
        Awaited.Clear();
        Assert.True(missed.Length == 0, $"The journey never opened {missed}");
    }

    private static List<LogicUIBase> AwaitedScreens() =>
    [
        .. ClientEntry.UIDisplay.Normal.Children.Concat(ClientEntry.UIDisplay.Top.Children)
            .Select(static thing => thing.Get<LogicUIBase>()).OfType<LogicUIBase>()
            .Where(static screen => !screen.IsClosed && Awaited.Contains(screen.GetType().Name)),
    ];
}
