namespace Gloamfield.Reserve.Helpers;

/// <summary>Calls functions by name. Only what was registered can be called, so a name from outside reaches nothing else.</summary>
public static class ReflectionTools
{
    private static readonly List<Delegate> Allowed = [];

    /// <summary>Allows a static method, under its own name and its class's.</summary>
    public static void Register(Delegate function) => Allowed.Add(function);

    public static void Call(string typeName, string methodName, params object?[] args) => Call<object>(typeName, methodName, args);

    public static T? Call<T>(string typeName, string methodName, params object?[] args)
    {
        var given = args.Select(static arg => arg?.GetType());
        var ofType = Allowed.FindAll(function => function.Method.DeclaringType?.Name == typeName);
        var function = ofType.Find(function => function.Method.Name == methodName
            && function.Method.GetParameters().Select(static one => one.ParameterType).SequenceEqual(given));
        if (function == null && ofType.Count > 0)
            Utils.Debugger.LogError($"method {methodName} does not exist!");
        var result = function?.DynamicInvoke(args);
        if (result is not (null or T))
            Utils.Debugger.LogError($"method {methodName} cast failed!");
        return result is T answer ? answer : default;
    }
}
