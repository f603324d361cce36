using Gloamfield.Client.Battles.View;
using Gloamfield.Engine;
using Gloamfield.Engine.Sound;

namespace Gloamfield.Client.Framework;

/// <summary>A scene with its child entities and its music. T is the scene's own class.</summary>
public abstract class LogicSceneBase<T> : LogicSceneBase where T : LogicSceneBase<T>
{
    private static T? _inst;

    private SoundHandle _handle;
    private bool _isFirst = true;
    private int _loadChildEntityCount;

    public static new T? Instance => _inst.IsAlive() ? _inst : null;

    public static bool IsValid() => Instance != null;

    public override bool IsEnableUpdate1S() => true;

    public override bool ChildEntityIsLoaded() => _loadChildEntityCount == 0;

    public override long AddEntity(
        string path, object? userData, Action<EntityBase, object?>? callback, EntityBase? parent = null, string groupName = "Default")
    {
        _loadChildEntityCount++;
        try
        {
            return base.AddEntity(path, userData, (entity, data) =>
            {
                _loadChildEntityCount--;
                Fault ??= entity.Fault;
                callback?.Invoke(entity, data);
                ReportFirstLoad();
            }, parent, groupName);
        }
        catch (Exception fault)
        {
            Fault ??= fault; // the caller may get over it; a scene that is still loading does not
            throw;
        }
    }

    public void PlayBgm(int audioID) => _handle = ClientEntry.LogicSound.Play(audioID);

    /// <param name="fade">Seconds until it is silent.</param>
    public void StopBgm(float fade = 0) => ClientEntry.LogicSound.Stop(_handle, fade);

    /// <summary>Here a scene asks for the entities that it begins with.</summary>
    protected virtual void OnLoadChildEntity(object? userData) { }

    /// <summary>The entities that the scene began with are there.</summary>
    protected virtual void OnChildEntityLoaded() { }

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        _inst = (T)this;
        CurrentLogicScene = this;
        LogicCamera = Object.GetBelow<SceneCamera>(evenInactive: true);
        var loaded = LogicSceneLoadedEventArgs.Create();
        loaded.Set(this);
        ClientEntry.Event.Fire(this, loaded);

        _isFirst = true;
        _loadChildEntityCount = 1; // children may be there at once: the first report waits until all were asked for
        OnLoadChildEntity(userData);
        _loadChildEntityCount--;
        ReportFirstLoad();
    }

    private void ReportFirstLoad()
    {
        if (!_isFirst || _loadChildEntityCount > 0)
            return;
        _isFirst = false;
        OnChildEntityLoaded();
    }
}
