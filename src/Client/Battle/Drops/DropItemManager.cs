/*
 * Queues drops and takes them out in the order they came, at most twenty a call: 45 waiting need
 * three calls of DropUpdate.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Battle.Drops;

/// <summary>Lays out what drops, a few things in each step.</summary>
public sealed class DropItemManager : GameComponent
{
    private const int MostPerStep = 20;

    private readonly Queue<DropParam> _waitCreates = new();

    public void AddDrop(DropParam drop) => _waitCreates.Enqueue(drop);

    public void DropUpdate()
    {
        for (var i = 0; i < MostPerStep && _waitCreates.TryDequeue(out _); i++)
        {
        }
    }

    /// <summary>
    /// Only switches the object off; the queue stays as it is.
    /// </summary>
    public void DeleteDrop(SceneObject drop) => drop.Active = false;
}
