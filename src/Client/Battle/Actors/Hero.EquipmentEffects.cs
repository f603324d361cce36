using System.Numerics;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Battle.Actors;

// The moments at which the hero's equipment may act.
public sealed partial class Hero
{
    /// <summary>Adds what a piece of equipment does.</summary>
    private void AddEquipmentEffects(int equipmentId)
    {
    }

    /// <summary>Food was eaten.</summary>
    public void PickFood()
    {
    }

    /// <summary>A hit has come, even if a shield took it.</summary>
    private void BeHurt(int dealt)
    {
    }

    private void KillEnemyEquipEff(ActorType type, Vector2 position)
    {
    }

    /// <summary>Equipment may bring the hero back, so often in a battle.</summary>
    private bool UseEquipmentRevive() => false;
}
