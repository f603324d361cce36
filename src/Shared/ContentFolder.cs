namespace Gloamfield.Shared;

/// <summary>Everything in the game that is not code.</summary>
public static class ContentFolder
{
    /// <summary>Beside the program, or in the folder from which it was built.</summary>
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "Index")))
                return content;
        }

        throw new DirectoryNotFoundException(
            $"There is no content folder in {AppContext.BaseDirectory} or above it. The program needs the whole folder that it came in.");
    }
}
