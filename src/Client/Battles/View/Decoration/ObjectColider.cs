namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Says what a collider stands for, so that a pick with the pointer can ask for one kind.</summary>
public sealed class ObjectColider : Component
{
    public enum ColiderType { BattleSceneTransparent, BattleActorHit, ActorHitInUI }

    public ColiderType ObjectColiderType { get; set; }

    public string Param { get; set; } = "";
}
