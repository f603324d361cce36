/*
 * Carries the backdrop that ArtScene puts in before firing; after Clear it holds null.
 */
namespace Gloamfield.Client.Framework;

/// <summary>A backdrop has started.</summary>
public sealed class ArtSceneLoadedArgs : ClientEventArgsBase<ArtSceneLoadedArgs>
{
    public ArtScene? ArtScene { get; private set; }

    public void Set(ArtScene scene) => ArtScene = scene;

    public override void Clear() => ArtScene = null;
}
