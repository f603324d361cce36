using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Framework;

/// <summary>Keeps the player from touching anything while the server is asked; a turning sign appears when that takes a while.</summary>
public sealed class GameWaitLock : Component
{
    private const float Speed = 200; // degrees a second
    private const float OverTime = 30;

    public Transform rotObj = null!;
    public SceneObject root = null!;

    /// <summary>Covers the screen and takes every touch.</summary>
    public SceneObject blocker = null!;

    private int _locks;
    private float _fadeTime;
    private float _curTime;

    /// <summary>Every lock needs its own <see cref="UnLock"/>: one that ends never frees what another still waits for.</summary>
    /// <param name="fadeTime">Real seconds until the sign appears.</param>
    public void Lock(float fadeTime)
    {
        _curTime = 0;
        if (_locks++ > 0)
            return;
        _fadeTime = fadeTime;
        blocker.Active = true;
        root.Active = fadeTime == 0;
    }

    public void UnLock()
    {
        if (_locks > 0 && --_locks == 0)
            Free();
    }

    protected override void OnWoken() => Free();

    protected override void OnUpdated(float seconds)
    {
        if (_locks == 0)
            return;
        var elapsed = Stage.Clock.RealDelta;
        _curTime += elapsed;
        if (root.Active)
        {
            rotObj.LocalRotation -= elapsed * Speed;
            if (_curTime > OverTime)
                Free();
        }
        else if (_curTime > _fadeTime)
        {
            _curTime = 0;
            root.Active = true;
        }
    }

    private void Free()
    {
        _locks = 0;
        blocker.Active = false;
        root.Active = false;
    }
}
