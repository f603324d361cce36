namespace Gloamfield.Reserve.Web;

/// <summary>Marks a <see cref="BaseHttpHandler"/> for <see cref="MainGameHttp"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HttpHandler : Attribute;

/// <summary>Finds the marked handlers and lets them listen.</summary>
public sealed class MainGameHttp
{
    private List<BaseHttpHandler> _handlers = [];

    public void Init()
    {
        _handlers = [.. Attributes.GetTypesByAttributes<HttpHandler>().Select(Activator.CreateInstance).OfType<BaseHttpHandler>()];
        RegisterHandle();
    }

    public void RegisterHandle() => _handlers.ForEach(ClientEntry.HttpComponent.AddHttpListener);
}
