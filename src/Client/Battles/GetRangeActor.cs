using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles;

/// <summary>Lists the enemies in view, kept by touches instead of a search in every step.</summary>
public sealed class GetRangeActor : ComponentBase, ITriggerEnter, ITriggerExit
{
    public string tagName = Const.EnemyTag;

    /// <summary>In the order in which they came.</summary>
    public List<SceneObject> TargetList { get; } = [];

    public void SetColliderSize(Vector2 size) => Get<BoxCollider>()!.Size = size;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Tag == tagName)
            Utils.Collections.ListAdd(TargetList, other.Object);
    }

    public void OnTriggerExit(Collider own, Collider other) => TargetList.Remove(other.Object);
}
