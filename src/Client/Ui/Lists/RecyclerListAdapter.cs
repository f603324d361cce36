/*
 * Adds and removes single rows by changing the models and the list view together, without showing
 * the whole list anew. With animation on, a tween drives one row's expandedAmount and the length
 * that follows from it, and a removed row leaves the models only when its fold is done. The tween
 * holds on to an index, so each change of the rows ends it first.
 */
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Ui;

/// <summary>A list in which single rows come and go, unfolding and folding if it is asked to.</summary>
public sealed class RecyclerListAdapter : RecyclerAdapter
{
    private const float NON_EXPANDED_SIZE = 0.1f;
    private const float FoldSeconds = 0.2f;

    private Tween _fold;

    public bool AnimatedInsertOrRemove { get; set; }

    /// <summary>How much its rows grow on their way to the middle of the view: from 0, not at all, to 1.</summary>
    public float GalleryEffect { get => List.Shrink; set => List.Shrink = value; }

    /// <summary>The length to which a row unfolds.</summary>
    public float DefaultItemSize { get; set; } = 100;

    public override void SetItems(IEnumerable<RecyclerBaseModel> items, bool freezeEnd = false)
    {
        _fold.Kill();
        base.SetItems(items, freezeEnd);
    }

    public void AddOne(int index, RecyclerBaseModel item)
    {
        // Completed before the index is checked, because a removal still folding shortens Models.
        _fold.Kill(complete: true);
        if (index > Models.Count)
            return;
        AddItemsAt(index, [item]);
        if (AnimatedInsertOrRemove)
            Fold(index, from: 0, to: 1);
    }

    public void RemoveOne(int index)
    {
        _fold.Kill(complete: true);
        if (index < 0 || index >= Models.Count)
            return;
        if (AnimatedInsertOrRemove)
            Fold(index, Models[index].expandedAmount, to: 0).OnDone(() => Remove(index, 1));
        else
            Remove(index, 1);
    }

    public void AddItemsAt(int index, IReadOnlyList<RecyclerBaseModel> items)
    {
        _fold.Kill(complete: true);
        // SetItems also hides emptyHint, which the insertion further down leaves alone.
        if (Models.Count == 0)
        {
            SetItems(items);
            return;
        }

        Models.InsertRange(index, items);
        List.Insert(index, items.Count);
    }

    public void RemoveItemsFrom(int index, int count)
    {
        _fold.Kill(complete: true);
        if (index >= 0 && index + count <= Models.Count)
            Remove(index, count);
    }

    /// <summary>
    /// Half unfolded at the default size of 100, a row is 0.1 + 0.5 × 99.9 = 50.05 long.
    /// </summary>
    public float GetModelCurrentSize(RecyclerBaseModel model) =>
        float.Lerp(NON_EXPANDED_SIZE, DefaultItemSize, Math.Clamp(model.expandedAmount, 0, 1));

    private void Remove(int index, int count)
    {
        Models.RemoveRange(index, count);
        List.Remove(index, count);
        emptyHint?.Active = Models.Count == 0;
    }

    private Tween Fold(int index, float from, float to)
    {
        // Applied at once, or a new row, whose amount starts at 1, could show at full length
        // before the tween's first step.
        Unfold(from);
        return _fold = Stage.Tweens.Value(from, to, FoldSeconds, Unfold).InRealTime().OwnedBy(this);

        void Unfold(float amount)
        {
            Models[index].expandedAmount = amount;
            List.SetLength(index, GetModelCurrentSize(Models[index]));
        }
    }
}
