namespace Gloamfield.Fonts;

/// <summary>Something that whoever runs the tool has to know or do.</summary>
public sealed class FontToolException(string message) : Exception(message);
