/*
 * Carries the shown scene to waiting backdrops; Clear empties it, so handlers must read Scene
 * before that.
 */
namespace Gloamfield.Client.Framework;

/// <summary>A scene's logic is shown.</summary>
public sealed class LogicSceneLoadedEventArgs : ClientEventArgsBase<LogicSceneLoadedEventArgs>
{
    public LogicSceneBase? Scene { get; private set; }

    public void Set(LogicSceneBase? scene) => Scene = scene;

    public override void Clear() => Set(null);
}
