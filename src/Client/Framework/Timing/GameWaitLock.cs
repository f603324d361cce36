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

    private readonly HashSet<WaitHold> _holds = [];
    private readonly Stack<WaitHold> _unowned = [];
    private float _fadeTime;
    private float _curTime;

    /// <summary>Locks until what it gives is disposed: one holder who is done never frees what another still waits for.</summary>
    /// <param name="fadeTime">Real seconds until the sign appears.</param>
    public WaitHold Hold(float fadeTime)
    {
        _curTime = 0;
        if (_holds.Count == 0)
        {
            _fadeTime = fadeTime;
            blocker.Active = true;
            root.Active = fadeTime == 0;
        }

        var hold = new WaitHold(this);
        _holds.Add(hold);
        return hold;
    }

    /// <summary>For a wait that another part of the game ends, as the way from the title to the main scene.</summary>
    public void Lock(float fadeTime) => _unowned.Push(Hold(fadeTime));

    /// <summary>Ends one <see cref="Lock"/>, and never a <see cref="Hold"/>.</summary>
    public void UnLock()
    {
        if (_unowned.TryPop(out var hold))
            Release(hold);
    }

    /// <summary>Puts off the moment at which the lock gives up.</summary>
    public void KeepWaiting() => _curTime = 0;

    internal void Release(WaitHold hold)
    {
        if (_holds.Remove(hold) && _holds.Count == 0)
            Free();
    }

    protected override void OnWoken() => Free();

    protected override void OnUpdated(float seconds)
    {
        if (_holds.Count == 0)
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
        _holds.Clear();
        _unowned.Clear();
        blocker.Active = false;
        root.Active = false;
    }
}
