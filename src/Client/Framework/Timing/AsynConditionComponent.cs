namespace Gloamfield.Client.Framework;

/// <summary>Runs an action once a set of conditions holds, when its time is up, or when its owner is gone.</summary>
public sealed class AsynConditionComponent : IClientComponent
{
    private readonly List<ConditionSet> _sets = [];
    private readonly List<ConditionSet> _finished = [];
    private List<(Func<bool> Holds, string Flag)> _checkList = [];

    /// <summary>Adds a condition to the set that the next <see cref="EndCondition"/> closes.</summary>
    public void AddCondition(Func<bool> condition, string flag) => _checkList.Add((condition, flag));

    /// <param name="timeoutRemove">Real seconds; 0 waits for ever.</param>
    public void EndCondition(Action allConditionFinalCallback, object callbackOwner, float timeoutRemove = 0)
    {
        _sets.Add(new ConditionSet(_checkList, allConditionFinalCallback, callbackOwner, timeoutRemove));
        _checkList = [];
    }

    /// <summary>Drops the first set that an owner waits for, without its action.</summary>
    public void ForceClearCondition(object callbackOwner) => _sets.Remove(_sets.Find(set => set.Owner == callbackOwner)!);

    protected override void OnUpdated(float seconds)
    {
        if (_sets.Count == 0)
            return;
        var pending = _sets.Count; // a condition may add sets, which wait for the next frame
        for (var i = 0; i < pending && i < _sets.Count; i++)
        {
            if (IsFinished(_sets[i]))
                _finished.Add(_sets[i]);
        }

        foreach (var set in _finished)
        {
            _sets.Remove(set); // first, so that a failing action is not run again
            try
            {
                set.Callback();
            }
            catch (Exception fault)
            {
                Stage.Log.Error($"What {set.Owner} waited for has come, but its action failed", fault);
            }
        }

        _finished.Clear();
    }

    /// <summary>A condition that fails doesn't hold yet, so the other sets go on. It is logged once, not in each frame.</summary>
    private bool IsFinished(ConditionSet set)
    {
        try
        {
            return set.IsFinished(Stage.Clock.RealDelta);
        }
        catch (Exception fault)
        {
            if (!set.HasFailed)
                Stage.Log.Error($"A condition that {set.Owner} waits for failed", fault);
            set.HasFailed = true;
            return false;
        }
    }

    private sealed class ConditionSet(List<(Func<bool> Holds, string Flag)> conditions, Action callback, object owner, float timeout)
    {
        private float _curTime;

        public Action Callback => callback;

        public object Owner => owner;

        public bool HasFailed { get; set; }

        public bool IsFinished(float seconds)
        {
            _curTime += seconds;
            return timeout > 0 && _curTime >= timeout
                || !CommonLib.ObjectIsValid(owner)
                || conditions.TrueForAll(static condition => condition.Holds());
        }
    }
}
