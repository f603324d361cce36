namespace Gloamfield.Pictures;

/// <summary>One drawing in a picture: a file below art/ without its ending, with place, turn and colours.</summary>
public sealed record Layer(string Source, Options Options)
{
    public override string ToString() => $"{Source} {Options}";
}

/// <summary>How one picture of the game is made from drawings.</summary>
public sealed record Recipe(string Name, IReadOnlyList<Layer> Layers, Options Options)
{
    /// <summary>The page of pictures that fill a file of their own: grounds and backgrounds.</summary>
    public const string Alone = "alone";

    /// <summary>Pictures of the same page are drawn together and lie together.</summary>
    public string Page => Options.Text("page") ?? "menu";

    public override string ToString() => $"{string.Join(" + ", Layers)} | {Options}";
}
