using Envelopes.Game.Proto;
using Envelopes.Game.Proto.Path;

namespace Gloamfield.Reserve.Web;

/// <summary>The path under which each action is asked for: a few fixed ones, and those that a server names.</summary>
public abstract class GameHttpRouteMap
{
    protected readonly Dictionary<(OpCode, uint Action), string> _Map = [];

    protected GameHttpRouteMap() => Reset();

    /// <summary>A server's routes were taken in.</summary>
    public bool Initialized { get; private set; }

    public string? GetPath(OpCode opCode, uint action) => _Map.GetValueOrDefault((opCode, action));

    public void Reset()
    {
        Initialized = false;
        _Map.Clear();
        FillStaticRoute();
    }

    public void InitGamePath(PathResponse routes)
    {
        foreach (var route in routes.Paths)
        {
            // Behind a bare host, ".example.org" or "@example.org" would lead the request and its token to another one.
            if (route.Path is "" or ['/', ..])
                _Map[((OpCode)route.Opcode, route.Action)] = route.Path;
            else
                Utils.Debugger.LogError($"The route \"{route.Path}\" does not begin with a slash");
        }

        Initialized = true;
    }

    protected abstract void FillStaticRoute();
}
