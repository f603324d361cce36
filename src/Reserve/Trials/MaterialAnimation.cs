using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Trials;

/// <summary>Makes sure that its object shows something whose look could be animated.</summary>
public sealed class MaterialAnimation : Component
{
    public Drawable? thisRenderer { get; private set; }

    protected override void OnStarted()
    {
        if ((thisRenderer = Get<Drawable>()) == null)
            Utils.Debugger.LogError("no MeshRenderer");
    }
}
