namespace Gloamfield.Client.Ui;

/// <summary>One tab of a <see cref="TabBar"/>.</summary>
public sealed class Tab : Button
{
    public SceneObject On = null!;
    public SceneObject Off = null!;
    public Label onLabel = null!;
    public Label offLabel = null!;
    public SceneObject padlock = null!;
    public SceneObject redDot = null!;

    /// <summary>A stopwatch: what it leads to runs now.</summary>
    public SceneObject? running;

    /// <summary>It has a padlock, and a click doesn't choose it.</summary>
    public bool IsLocked { get => padlock.Active; set => padlock.Active = value; }

    /// <summary>Shows a text as it is, in place of the template's.</summary>
    public void SetCaption(string text) => onLabel.Text = offLabel.Text = text;

    internal void ShowChosen(bool isChosen) => (On.Active, Off.Active) = (isChosen, !isChosen);
}
