/*
 * Puts the merged pieces into its cells, tweens the materials into the middle and then calls done.
 * The first cell holds the main piece and is not moved; cells beyond the merged pieces are hidden.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>The materials of a merge tremble, draw back and rush into the main piece.</summary>
public sealed class SynAnimation : UiPart
{
    private const float Seconds = 1;
    private const float Distance = 220;
    private const float Tremble = 5; // degrees

    /// <summary>The main piece, then the materials.</summary>
    public ItemCommonPrefab[] sysObj = [];

    public Image glow = null!;

    public void SetData(SynModel[] merged, Action done)
    {
        foreach (var (slot, cell) in sysObj.Index())
        {
            cell.Object.Active = slot < merged.Length;
            if (cell.Object.Active)
                cell.SetSynStuffData(merged[slot]);
        }

        Place(0);
        Stage.Tweens.Value(0, 1, Seconds, Place).InRealTime().OwnedBy(this).OnDone(done);
    }

    private void Place(float share)
    {
        // At share 0.5 this is 0.25 * (1.35 - 1.7) = -0.0875, so a material stands about 239 away
        // instead of 220; at share 1 it is 1, and the distance 0.
        var way = share * share * (2.7f * share - 1.7f); // below 0 at first
        for (var slot = 1; slot < sysObj.Length; slot++)
        {
            var cell = sysObj[slot].Transform;
            cell.LocalPosition = new Vector2((slot == 1 ? -Distance : Distance) * (1 - way), 0);
            cell.LocalRotation = Tremble * MathF.Sin(share * 10 * MathF.Tau + slot);
        }

        glow.Transform.LocalScale = new Vector2(0.4f + share * share);
    }
}
