namespace Gloamfield.Engine.Motion;

/// <summary>
/// A call to be made later. One that takes along the thing it is about needs no closure: what is started by the dozen each
/// second (damage numbers, pick-ups) then makes no garbage.
/// </summary>
internal readonly struct Callback
{
    private readonly Delegate? _call;
    private readonly object? _about;
    private readonly Action<Delegate, object?>? _invoke;

    private Callback(Delegate call, object? about, Action<Delegate, object?> invoke)
    {
        _call = call;
        _about = about;
        _invoke = invoke;
    }

    public static Callback To(Action call) => new(call, null, static (call, _) => ((Action)call)());

    public static Callback To<T>(T about, Action<T> call) where T : class =>
        new(call, about, static (call, about) => ((Action<T>)call)((T)about!));

    public void Invoke() => _invoke?.Invoke(_call!, _about);
}
