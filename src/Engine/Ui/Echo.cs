using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>Draws a part of a canvas once more, above what has covered it since. It is seen there as it is, but can't be touched.</summary>
public sealed class Echo : Drawable
{
    private SceneObject? _source;

    /// <summary>The tag of the object; without such an object nothing is drawn.</summary>
    public string Of { get; set; } = "";

    public override void Draw(Batch batch)
    {
        if (_source is { IsDestroyed: false })
            Stage.Ui.Draw(_source, batch);
    }

    protected internal override void OnEnabled() =>
        _source = Stage.Ui.Canvases.Select(canvas => Below(canvas.Object)).FirstOrDefault(found => found != null);

    private SceneObject? Below(SceneObject thing) =>
        thing.Tag == Of ? thing : thing.ChildList.Select(Below).FirstOrDefault(found => found != null);
}
