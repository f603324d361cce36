namespace Gloamfield.Engine.Templates;

/// <summary>A file of content that can't be used, with the place and the reason in words.</summary>
public sealed class ContentException(string file, int line, string reason, Exception? cause = null)
    : Exception(line > 0 ? $"{file}:{line} {reason}" : $"{file}: {reason}", cause)
{
    public string File { get; } = file;

    public int Line { get; } = line;
}
