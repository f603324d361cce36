namespace Gloamfield.Client.Battles.Traps;

/// <summary>The night around the hero, in which only so much can be seen.</summary>
public sealed class DarkViewMask : GameComponent
{
    public SceneObject normalView = null!;
    public SceneObject expandView = null!;

    /// <param name="view">Above 0, the hero sees farther.</param>
    public void SetView(float view)
    {
        expandView.Active = view > 0;
        normalView.Active = view <= 0;
    }
}
