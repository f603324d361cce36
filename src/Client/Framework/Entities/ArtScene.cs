namespace Gloamfield.Client.Framework;

/// <summary>The backdrop of a scene. It gives itself to the first logic that is shown in front of it.</summary>
public class ArtScene : ComponentBase
{
    protected override void CpnAwake() => ClientEntry.Event.Subscribe(LogicSceneLoadedEventArgs.EventId, OnLogicSceneLoaded);

    protected override void CpnStart()
    {
        var loaded = ArtSceneLoadedArgs.Create();
        loaded.Set(this);
        ClientEntry.Event.Fire(this, loaded);
    }

    protected override void CpnDestroy() => ClientEntry.Event.Unsubscribe(LogicSceneLoadedEventArgs.EventId, OnLogicSceneLoaded);

    private void OnLogicSceneLoaded(object? sender, ClientEventArgs args)
    {
        ((LogicSceneLoadedEventArgs)args).Scene?.OnArtSceneLoaded(this);
        ClientEntry.Event.Unsubscribe(LogicSceneLoadedEventArgs.EventId, OnLogicSceneLoaded);
    }
}
