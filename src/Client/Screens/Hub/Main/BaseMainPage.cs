using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>One of the main screen's pages. A hidden one lives on, far to the left.</summary>
public abstract class BaseMainPage : GameComponent
{
    internal const string Sliding = nameof(Sliding);

    private const float SlideTime = 0.25f;

    private static readonly Vector2 Hidden = new(-1580, 0);

    public abstract UIMain.PageType CurPage { get; }

    protected UIMain Main => Object.GetAbove<UIMain>()!;

    /// <summary>The player comes back from a battle that he started here.</summary>
    public virtual void Goto() { }

    public virtual void ShowPage() => Transform.LocalPosition = Vector2.Zero;

    /// <summary>At each change of page that leads elsewhere, and when the main screen opens.</summary>
    public virtual void HidePage() => Transform.LocalPosition = Hidden;

    /// <summary>The player has turned to this page: it shows how things stand now.</summary>
    public virtual void OnSelected() { }

    /// <summary>A screen above this page has closed, or a new day has begun.</summary>
    public virtual void OnUncovered() { }

    /// <summary>A lesson has led the player to this page, which opens ready for its step.</summary>
    public virtual void OpenFor(int step) { }

    /// <summary>After <see cref="OnSelected"/>, when the player was sent to a part of the page.</summary>
    public virtual void SkipTo(int section) { }

    /// <param name="side">1 for the right, -1 for the left.</param>
    internal void SlideIn(int side, Action done) => Slide(side, 0).OnDone(done);

    internal void SlideOut(int side) => Slide(0, side).OnDone(() => Transform.LocalPosition = Hidden);

    private Tween Slide(int from, int to)
    {
        var step = new Vector2(Field.CanvasSize.X, 0);
        Transform.LocalPosition = step * from;
        return Stage.Tweens.MoveLocal(Transform, step * to, SlideTime).Ease(Ease.OutCubic).InRealTime().OwnedBy(this).Named(Sliding);
    }
}
