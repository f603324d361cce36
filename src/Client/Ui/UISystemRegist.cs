using System.Reflection;

namespace Gloamfield.Client.Ui;

/// <summary>
/// All screens of the game: every name in <see cref="Const.Path.PrefabUI"/>, with the class of that name and the parameter that
/// this class takes.
/// </summary>
public sealed class UISystemRegist
{
    private readonly Dictionary<string, Type> _screens = [];

    public UISystemRegist()
    {
        var classes = typeof(LogicUIBase).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(LogicUIBase)) && !type.IsAbstract)
            .ToDictionary(static type => type.Name);
        foreach (var screen in typeof(Const.Path.PrefabUI).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            _screens[(string)screen.GetRawConstantValue()!] = classes.GetValueOrDefault(screen.Name)
                ?? throw new InvalidOperationException($"{screen.Name} in Const.Path.PrefabUI needs a class of that name, a UIDisplay.");
        }
    }

    public IReadOnlyCollection<string> Names => _screens.Keys;

    public bool IsRegist(string name) => _screens.ContainsKey(name);

    /// <summary>Whether the screen can be opened with this parameter; if not, the log says why.</summary>
    public bool CheckSendParam(string name, object? param)
    {
        var wanted = ParameterOf(name);
        var fault = (wanted, param) switch
        {
            (null, null) => "",
            (null, _) => " 没注册参数类型不能使用 (it takes no parameter)",
            (_, null) => $" 参数不能为空 必须传递 {wanted.Name} (it needs one)",
            _ when wanted.IsInstanceOfType(param) => "",
            _ => $" 参数类型错误 需要参数:{wanted.Name}  实际传递:{param.GetType().Name} (it needs another)",
        };
        if (fault.Length > 0)
            Utils.Debugger.LogError(name + fault);
        return fault.Length == 0;
    }

    /// <summary>The T of a screen's <see cref="UIDisplay{T}"/>; none for screens without a parameter.</summary>
    public Type? ParameterOf(string name)
    {
        for (var type = _screens[name]; type != null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(UIDisplay<>))
                return type.GetGenericArguments()[0];
        }

        return null;
    }
}
