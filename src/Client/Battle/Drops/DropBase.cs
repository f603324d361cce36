using Gloamfield.Client.Framework;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Battle.Drops;

/// <summary>Something on the ground that the hero can have.</summary>
public abstract class DropBase : GameComponent
{
    /// <summary>Begins to fly to the hero.</summary>
    public abstract void Pick(Transform target);
}
