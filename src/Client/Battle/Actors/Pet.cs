using Gloamfield.Client.State;

namespace Gloamfield.Client.Battle.Actors;

/// <summary>Walks beside the hero and fights with its strength.</summary>
public sealed class Pet : ActorBase
{
    public void Save(SaveFightData save)
    {
    }
}
