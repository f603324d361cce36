using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// One of several things to choose. "Caption" below it names the chosen one; "List", which needs a <see cref="ListView"/> whose rows
/// are buttons with a label, opens below it, or above where there is no room.
/// </summary>
public class DropDown : Button
{
    private const float ScreenMargin = 16;

    public Label Caption = null!;

    public Template List = null!;

    private string[] _options = [];
    private int _chosen = -1;
    private SceneObject? _opened;

    /// <summary>Raised when another one is chosen.</summary>
    public event Action<int>? Changed;

    public string[] Options
    {
        get => _options;
        set
        {
            _options = value;
            ShowCaption();
        }
    }

    /// <summary>The number of the chosen option, -1 for none.</summary>
    public int Chosen
    {
        get => _chosen;
        set
        {
            if (value == _chosen)
                return;
            SetSilently(value);
            Raise(Changed, value);
        }
    }

    public bool IsOpen => _opened.IsAlive();

    public void SetSilently(int chosen)
    {
        _chosen = chosen;
        ShowCaption();
    }

    public void Open()
    {
        if (IsOpen || _options.Length == 0)
            return;

        // Over everything else lies a wall: a touch beside the list closes it.
        var canvas = Object.GetAbove<Canvas>() ?? throw new InvalidOperationException($"{this} is on no canvas");
        _opened = new SceneObject(Stage, "Opened list", canvas.Object, new UiRect { Stretch = Stretch.All });
        _opened.Add<Touchable>().Clicked += Close;
        Stage.Ui.OpenDropDown = this;

        var list = List.Create<ListView>(_opened);
        list.RowClicked += index =>
        {
            Close();
            Chosen = index;
        };
        list.Show(_options.Length, (row, index) =>
        {
            row.GetBelow<Label>()!.Text = _options[index];
            row.Get<Button>()!.IsDefault = index == _chosen;
        });
        Place(list, canvas.Rect.Area);
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        _opened!.Destroy();
        _opened = null;
        Stage.Ui.OpenDropDown = null;
        if (IsWorking)
            Stage.Ui.Focus.MoveTo(this);
    }

    protected override void OnClicked() => Open();

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        if (IsWorking)
            ShowCaption();
        else
            Close();
    }

    private void Place(ListView list, Area room)
    {
        var own = Rect.WorldArea;
        list.Rect.Width = own.Width;
        list.Rect.Refresh();
        var (below, above) = (own.Min.Y - room.Min.Y - ScreenMargin, room.Max.Y - own.Max.Y - ScreenMargin);
        var isBelow = list.ContentLength <= below || below >= above;
        list.Rect.Height = MathF.Min(list.ContentLength, isBelow ? below : above);
        list.Rect.Pivot = isBelow ? Spot.Top : Spot.Bottom;
        list.Rect.Position = new Vector2(own.Center.X, isBelow ? own.Min.Y : own.Max.Y);
        if (_chosen >= 0)
            list.ScrollTo(_chosen, viewShare: 0.5f, rowShare: 0.5f);
    }

    private void ShowCaption()
    {
        if (IsWorking)
            Caption.Text = _chosen >= 0 && _chosen < _options.Length ? _options[_chosen] : "";
    }
}
