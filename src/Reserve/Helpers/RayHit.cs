using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Reserve.Helpers;

/// <summary>Picks what lies behind a point of the screen. Of several things the one that stands lowest is in front.</summary>
public static class RayHit
{
    public static List<ObjectColider> GetAllRayObjectColider(Camera camera, Vector2 screenPos, ObjectColider.ColiderType coliderType) =>
        [.. At(camera, screenPos).Select(static hit => hit.Get<ObjectColider>()).OfType<ObjectColider>()
            .Where(marker => marker.ObjectColiderType == coliderType).Reverse()];

    public static ObjectColider? GetRayObjectColider(Camera camera, Vector2 screenPos, ObjectColider.ColiderType coliderType) =>
        GetAllRayObjectColider(camera, screenPos, coliderType).LastOrDefault();

    public static ObjectColider? GetTouchPointRayObjectColider(Camera camera, ObjectColider.ColiderType coliderType) =>
        GetRayObjectColider(camera, Mouse.Place, coliderType);

    public static SceneObject? MouseRayGameobjectSortOrder(Camera touchCamera, uint layers) =>
        At(touchCamera, Mouse.Place, layers).FirstOrDefault();

    /// <summary>The widget under the mouse.</summary>
    public static SceneObject? MouseRayGameobject2D() => ClientEntry.Stage!.Ui.TargetAt(Mouse.Place)?.Object;

    /// <summary>What the first of the corners touches, of a rectangle that is dragged by its middle.</summary>
    public static ObjectColider? RectWithMouseRayGameObjectColider(UiRect rect, Camera camera, uint layers)
    {
        Vector2[] corners = [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];
        return corners.SelectMany(corner => At(camera, Mouse.Place + corner * rect.Size / 2, layers))
            .FirstOrDefault()?.Get<ObjectColider>();
    }

    private static IEnumerable<SceneObject> At(Camera camera, Vector2 screenPos, uint layers = uint.MaxValue)
    {
        var hits = new Collider[64];
        var count = camera.Stage.Physics.OverlapCircle(camera.ToWorld(screenPos), 0.001f, layers, hits);
        return hits.Take(count).Select(static hit => hit.Object).Distinct().OrderBy(static hit => hit.Transform.Position.Y);
    }
}
