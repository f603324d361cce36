using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Engine;

namespace Gloamfield.Reserve.Trials;

/// <summary>Shows a row of marks and the way between them, where there are <see cref="Gizmos"/>.</summary>
public sealed class PathDebug : Component, IGizmos
{
    public List<Transform>? pathNodes;

    public void OnDrawGizmos(Gizmos gizmos)
    {
        var blue = new Color(0, 0, 255);
        for (var i = 0; i < pathNodes?.Count; i++)
        {
            gizmos.DrawSphere(pathNodes[i].Position, Gizmos.MarkRadius, blue);
            if (i > 0)
                gizmos.DrawLine(pathNodes[i - 1].Position, pathNodes[i].Position, blue);
        }
    }
}
