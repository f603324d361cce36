namespace Gloamfield.Reserve.Field;

/// <summary>Ends its object some time after it was switched on.</summary>
public sealed class AutoDestory : GameComponent
{
    /// <summary>Seconds.</summary>
    public float time = 1;

    private float _age;

    /// <summary>Takes the object back; without one it is destroyed.</summary>
    public GameObjectPoolComponent.Pool? Pool { get; set; }

    public void CleanSelf()
    {
        if (Pool != null)
            Pool.Push(Object);
        else
            Object.Destroy();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _age = 0;
    }

    protected override void OnUpdated(float seconds)
    {
        if ((_age += seconds) >= time)
            CleanSelf();
    }
}
