/*
 * Keeps one instance of each procedure class and steps the current one. ChangeState gets the next
 * instance, lets the old one leave, makes the new one current, enters it and then raises Changed.
 * Update logs an exception from a step instead of passing it on.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>The client's top-level state: exactly one procedure is current.</summary>
public sealed class ProcedureModule(Log log)
{
    private readonly Dictionary<Type, LogicProcedureBase> _procedures = [];

    /// <summary>Another procedure has begun.</summary>
    public event Action<LogicProcedureBase>? Changed;

    public LogicProcedureBase? CurrentProcedure { get; private set; }

    public void ChangeState<T>() where T : LogicProcedureBase => ChangeState(typeof(T));

    public void ChangeState(Type procedure)
    {
        // Found before anything leaves: a type that can't be created throws while the old
        // procedure is still current.
        var next = ProcedureOf(procedure);
        CurrentProcedure?.OnLeave();
        CurrentProcedure = next;
        Utils.Debugger.Log($"Now {procedure.Name}");
        next.OnEnter();
        Changed?.Invoke(next);
    }

    /// <summary>There is one of each class.</summary>
    internal LogicProcedureBase ProcedureOf(Type procedure) =>
        _procedures.GetValueOrDefault(procedure) ?? (_procedures[procedure] = (LogicProcedureBase)Activator.CreateInstance(procedure)!);

    internal void Update()
    {
        // The step itself may change the procedure; the log must name the one that failed.
        var current = CurrentProcedure;
        try
        {
            current?.OnUpdate();
        }
        catch (Exception fault)
        {
            log.Error($"{current!.GetType().Name} failed in a step", fault);
        }
    }
}
