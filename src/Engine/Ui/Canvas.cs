using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Ui;

/// <summary>A layer of the screen. What is below it is drawn in the order of the hierarchy and can be touched.</summary>
public sealed class Canvas : UiPart
{
    private int _depth;

    /// <summary>Canvases with a higher depth lie above those with a lower one; among equals the one that was switched on last.</summary>
    public int Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (IsWorking)
                Stage.Ui.Sort(this);
        }
    }

    protected internal override void OnWoken() => Rect.Size = Field.CanvasSize;

    private protected override void OnSwitched()
    {
        if (IsWorking)
            Stage.Ui.Add(this);
        else
            Stage.Ui.Remove(this);
    }
}
