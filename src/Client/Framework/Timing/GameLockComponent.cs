namespace Gloamfield.Client.Framework;

/// <summary>Keeps the player from touching anything while something is under way. Each lock ends by name or by its time.</summary>
public sealed class GameLockComponent : IClientComponent
{
    private const float MaxWaitTime = 10;

    /// <summary>Covers the screen and takes every touch.</summary>
    public SceneObject lockLayer = null!;

    private readonly List<LockInfo> _lockFlag = [];

    public override void OnInitComponent() => lockLayer.Active = false;

    /// <param name="lockTime">Real seconds until the lock gives up; 10 when it is 0 or less.</param>
    /// <param name="timeoutCallback">Called when it does.</param>
    public void Lock(string flag, float lockTime = 0, Action? timeoutCallback = null)
    {
        lockLayer.Active = true;
        _lockFlag.Add(new LockInfo(flag, lockTime > 0 ? lockTime : MaxWaitTime, timeoutCallback));
    }

    /// <summary>Ends all locks of that name and no others.</summary>
    public void Unlock(string flag)
    {
        _lockFlag.RemoveAll(info => info.Flag == flag);
        HideUnused();
    }

    protected override void OnUpdated(float seconds)
    {
        if (_lockFlag.Count == 0)
            return;
        foreach (var info in _lockFlag)
            info.WaitTime -= Stage.Clock.RealDelta;
        var expired = _lockFlag.FindAll(static info => info.WaitTime <= 0);
        _lockFlag.RemoveAll(static info => info.WaitTime <= 0);
        HideUnused();
        foreach (var info in Enumerable.Reverse(expired)) // the youngest lies on top
        {
            Stage.Log.Error($"{info.Flag} kept the screen locked until its time was up");
            info.Callback?.Invoke();
        }
    }

    private void HideUnused() => lockLayer.Active = _lockFlag.Count > 0;

    private sealed class LockInfo(string flag, float waitTime, Action? callback)
    {
        public string Flag => flag;

        public float WaitTime { get; set; } = waitTime;

        public Action? Callback => callback;
    }
}
