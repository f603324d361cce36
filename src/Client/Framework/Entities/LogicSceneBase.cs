using Gloamfield.Client.Battles.View;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Framework;

/// <summary>The logic half of the scene that is now shown.</summary>
public abstract class LogicSceneBase : SceneBase
{
    private static LogicSceneBase? _currentLogicScene;

    public static LogicSceneBase? CurrentLogicScene
    {
        get => _currentLogicScene.IsAlive() ? _currentLogicScene : null;
        protected set => _currentLogicScene = value;
    }

    public static SceneCamera? LogicCamera { get; protected set; }

    /// <summary>The backdrop of this scene.</summary>
    public ArtScene? ArtScene { get; private set; }

    public virtual void OnArtSceneLoaded(ArtScene artScene) => ArtScene = artScene;

    /// <summary>Whether all entities that the scene began with are there.</summary>
    public abstract bool ChildEntityIsLoaded();

    public override Camera? SceneLogicCamera() => LogicCamera?.mainCamera;
}
