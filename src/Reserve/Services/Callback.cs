namespace Gloamfield.Reserve.Services;

/// <summary>A call that is not made once its owner is gone.</summary>
public sealed class Callback(Func<object?, bool> callback, object? owner)
{
    public Callback(Action<object?> callback, object? owner) : this(param => Done(callback, param), owner)
    {
    }

    public Callback(Action callback, object? owner) : this(_ => callback(), owner)
    {
    }

    public void Invoke(object? param = null) => InvokeHasReturn(param);

    /// <returns>Whether it is done; without an owner it always is.</returns>
    public bool InvokeHasReturn(object? param) => CommonLib.ObjectIsDestory(owner) || callback(param);

    private static bool Done(Action<object?> callback, object? param)
    {
        callback(param);
        return true;
    }
}

/// <summary>The same, with a value of its owner's that comes along.</summary>
public sealed class Callback<TCallbackParam>(Action<TCallbackParam, object?> callback, object? userData, object? owner)
{
    public void Invoke(TCallbackParam param)
    {
        if (CommonLib.ObjectIsValid(owner))
            callback(param, userData);
    }
}
