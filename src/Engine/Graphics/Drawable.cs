using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// A component that shows something. In the world it is drawn by its sorting layer, then its order, then, where the layer says so,
/// by where it stands; what is equal in all keeps the order in which it came. On a canvas it is drawn by its
/// place in the hierarchy; where it belongs is settled when it is switched on.
/// </summary>
public abstract class Drawable : Component
{
    private string? _sortingLayer;

    /// <summary>One of the game's sorting layers; the rearmost unless given.</summary>
    [Authored("layer")]
    public string? SortingLayer
    {
        get => _sortingLayer;
        set
        {
            _sortingLayer = value;
            if (IsWorking)
                FindLayer();
        }
    }

    /// <summary>Within the sorting layer: higher ones cover lower ones.</summary>
    public short Order { get; set; }

    /// <summary>The height that counts where drawables are sorted by where they stand.</summary>
    public virtual float FootHeight => Transform.Position.Y;

    /// <summary>Whether it sheds light on the ground around it: where its pictures are listed they are marked as shining.</summary>
    internal virtual bool Shines => false;

    /// <summary>The place of the sorting layer, from the back.</summary>
    internal int LayerIndex { get; private set; }

    /// <summary>The place in the scenery's list; -1 is none.</summary>
    internal int SceneryIndex { get; set; } = -1;

    /// <summary>Called once a step while there is a window. Nothing in the game may change here.</summary>
    public abstract void Draw(Batch batch);

    private protected override void OnSwitched()
    {
        if (!IsWorking)
        {
            Stage.Scenery.Remove(this);
            return;
        }

        if (IsOnCanvas())
            return;
        Stage.Scenery.Add(this);
        Stage.Guard(this, static component => ((Drawable)component).FindLayer());
    }

    private void FindLayer() => LayerIndex = _sortingLayer == null ? 0 : Stage.Scenery.Layers.Require(_sortingLayer);

    private bool IsOnCanvas()
    {
        for (var here = Object; here != null; here = here.Parent)
        {
            if (here.Transform is UiRect)
                return true;
        }

        return false;
    }
}
