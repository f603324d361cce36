using System.Numerics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// One line for the player to write in. The label on the object "Text" below it shows what is written, smaller when it gets long;
/// the object "Hint" is seen while there is nothing.
/// </summary>
public class TextInput : Touchable
{
    public Label Text = null!;

    public SceneObject? Hint;

    private const float SmallestShare = 0.5f; // of the text's size, before it is cut

    private readonly EditLine _line = new();

    /// <summary>Raised with each change that the player makes.</summary>
    public event Action<string>? Changed;

    /// <summary>The player has finished with Enter.</summary>
    public event Action<string>? Submitted;

    public string Value
    {
        get => _line.Text;
        set
        {
            _line.Set(value);
            if (IsWorking)
                Show();
        }
    }

    /// <summary>How many characters there is room for; 0 is as many as wanted.</summary>
    public int MaxLength
    {
        get => _line.MaxLength;
        set => _line.MaxLength = value;
    }

    /// <summary>What is typed goes here.</summary>
    public bool IsEditing => IsUsable && Stage.Ui.Focus.Current == this;

    protected internal override bool TakesFocus => true;

    internal EditLine Line => _line;

    protected internal override void OnFocusChanged()
    {
        if (IsEditing)
            _line.SelectAll();
    }

    protected internal override bool TakesKeys(InputState input)
    {
        if (LeavesSideways(input))
            return false;
        var before = _line.Text;
        if (input.TypedText.Length > 0 && !input.IsCommandHeld)
            _line.Insert(input.TypedText);
        if (input.IsCommandHeld)
            Command(input);
        Delete(input);
        MoveCaret(input);
        if (_line.Text != before)
        {
            Show();
            Raise(Changed, _line.Text);
        }

        var isDone = input.WasPressed(Key.Enter) || input.WasPressed(Key.KeypadEnter);
        var isLeft = input.WasPressed(Key.Escape) && _line.Text.Length > 0; // an empty one leaves that key to its screen
        if (isDone || isLeft)
            Stage.Ui.Focus.MoveTo(null);
        if (isDone)
            Raise(Submitted, _line.Text);
        return isDone || isLeft || input.IsHeld(Key.Left) || input.IsHeld(Key.Right); // up and down lead to other things
    }

    protected override void OnPressed(Touch touch) => _line.MoveTo(IndexAt(touch));

    protected override void OnClicked() => Stage.Ui.Focus.MoveTo(this);

    protected override void OnDragged(Touch touch) => _line.MoveTo(IndexAt(touch), selects: true);

    protected internal override bool TakesDrag(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y);

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        if (!IsWorking)
            return;
        Text.Layout.HasTags = false; // players may write what they like
        Text.Style = Text.Style with { Wraps = false, IsCut = true, MinSize = MathF.Max(Text.Style.MinSize, Text.Size * SmallestShare) };
        Text.Object.GetOrAdd<TextCaret>().Input = this;
        Show();
    }

    /// <summary>An arrow that is struck at the end of the line leads to what stands beside it.</summary>
    private bool LeavesSideways(InputState input)
    {
        if (!Stage.Ui.Focus.IsVisible || _line.Selected.Length > 0 || input.IsShiftHeld)
            return false;
        return input.WasPressed(Key.Left) && _line.Caret == 0 || input.WasPressed(Key.Right) && _line.Caret == _line.Text.Length;
    }

    private void Command(InputState input)
    {
        if (input.WasStruck(Key.A))
            _line.SelectAll();
        if ((input.WasStruck(Key.C) || input.WasStruck(Key.X)) && _line.Selected.Length > 0)
            input.Clipboard.Text = _line.Selected.ToString();
        if (input.WasStruck(Key.X) && _line.Selected.Length > 0)
            _line.Insert("");
        if (input.WasStruck(Key.V))
            _line.Insert(input.Clipboard.Text);
    }

    private void Delete(InputState input)
    {
        if (input.WasStruck(Key.Backspace))
            _line.DeleteTo(input.IsCommandHeld ? _line.BeforeWord(_line.Caret) : _line.Before(_line.Caret));
        if (input.WasStruck(Key.Delete))
            _line.DeleteTo(input.IsCommandHeld ? _line.AfterWord(_line.Caret) : _line.After(_line.Caret));
    }

    private void MoveCaret(InputState input)
    {
        var selects = input.IsShiftHeld;
        if (input.WasStruck(Key.Home))
            _line.MoveTo(0, selects);
        if (input.WasStruck(Key.End))
            _line.MoveTo(_line.Text.Length, selects);
        var hasSelection = _line.Selected.Length > 0 && !selects; // then an arrow goes to its edge
        var byWords = input.IsCommandHeld;
        if (input.WasStruck(Key.Left))
            _line.MoveTo(hasSelection ? _line.Start : byWords ? _line.BeforeWord(_line.Caret) : _line.Before(_line.Caret), selects);
        if (input.WasStruck(Key.Right))
            _line.MoveTo(hasSelection ? _line.End : byWords ? _line.AfterWord(_line.Caret) : _line.After(_line.Caret), selects);
    }

    private int IndexAt(Touch touch) => Text.Layout.IndexAt(Text.Transform.ToLocal(touch.Position));

    private void Show()
    {
        Text.Text = _line.Text;
        if (Hint != null)
            Hint.Active = _line.Text.Length == 0;
    }
}
