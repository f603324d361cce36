namespace Gloamfield.Engine.Templates;

/// <summary>A value as a file of content gives it, and where: what is handed to a template was written where that is used.</summary>
internal readonly record struct Written(string Text, string File, int Line)
{
    public ContentException Wrong(string attribute, string reason, Exception? cause = null) =>
        new(File, Line, $"{attribute}=\"{Text}\": {reason}", cause);

    public override string ToString() => $"{File}:{Line}";
}
