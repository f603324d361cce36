using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>A component of which a scene holds one, reached from everywhere.</summary>
public abstract class ISingletonMono<T> : Component where T : ISingletonMono<T>
{
    private static T? _instance;

    /// <summary>The live one, or none. Scenes come and go, so callers outside them must ask.</summary>
    public static T? Instance => _instance.IsAlive() ? _instance : _instance = ClientEntry.Stage?.Find<T>();

    protected override void OnWoken()
    {
        if (!_instance.IsAlive())
            _instance = (T)this;
    }
}
