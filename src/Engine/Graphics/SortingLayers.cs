namespace Gloamfield.Engine.Graphics;

/// <summary>The names that the game gives to the layers in which its world is drawn, from the back to the front.</summary>
public sealed class SortingLayers(params string[] names)
{
    private readonly bool[] _isByFoot = new bool[names.Length];

    /// <summary>Layers in which whoever stands lower on the screen, and so nearer, covers whoever stands higher.</summary>
    public IReadOnlyList<string> ByFoot
    {
        init
        {
            foreach (var name in value)
                _isByFoot[Require(name)] = true;
        }
    }

    internal int Require(string name) =>
        Array.IndexOf(names, name) is >= 0 and var layer
            ? layer
            : throw new ArgumentException($"no sorting layer is called \"{name}\"", nameof(name));

    internal bool IsByFoot(int layer) => _isByFoot[layer];
}
