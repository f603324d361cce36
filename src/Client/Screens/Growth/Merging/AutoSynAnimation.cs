/*
 * Fills its cells with random picks, then runs one tween from 0 to 1 that moves them along a
 * turning, shrinking ring and calls done at the end.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>A handful of pieces whirl ever faster into the middle.</summary>
public sealed class AutoSynAnimation : UiPart
{
    private const float Seconds = 1.5f;
    private const float Turns = 3;
    private const float Radius = 240;

    public ItemCommonPrefab[] itemlist = [];
    public Image glow = null!;

    /// <param name="ids">Of the things to pick from, by chance.</param>
    public void SetData(int[] ids, Action done)
    {
        // Picks may repeat, and ids needs at least one entry, or the lookup throws.
        foreach (var cell in itemlist)
            cell.UpdateData(ids[Stage.Random.Next(ids.Length)], 1);
        Place(0);
        Stage.Tweens.Value(0, 1, Seconds, Place).InRealTime().OwnedBy(this).OnDone(done);
    }

    private void Place(float share)
    {
        // At share 0.5, way is 0.25: the ring has made 0.75 of a turn, and its radius is 240 * (1
        // - 0.125) = 210.
        var way = share * share;
        for (var i = 0; i < itemlist.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((way * Turns + (float)i / itemlist.Length) * MathF.Tau);
            itemlist[i].Transform.LocalPosition = new Vector2(cos, sin) * Radius * (1 - way * share);
            itemlist[i].Transform.LocalScale = new Vector2(1 - way / 2);
        }

        glow.Transform.LocalScale = new Vector2(0.4f + way);
    }
}
