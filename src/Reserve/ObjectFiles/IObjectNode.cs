namespace Gloamfield.Reserve.ObjectFiles;

/// <summary>An object of a file, or an instance of another file within it.</summary>
public interface IObjectNode
{
    string ObjectName { get; set; }

    bool IsHaveGUIDByObjectNode(string guid);

    /// <summary>The names from the root down, with slashes between them; none when it has no place.</summary>
    string? GetRootRelativePath();
}
