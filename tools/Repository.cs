namespace Gloamfield;

/// <summary>The project's own folder, for the tools and tests that work on what lies in it.</summary>
internal static class Repository
{
    public static string Root { get; } = FindRoot();

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Gloamfield.slnx")))
                return folder.FullName;
        }

        throw new DirectoryNotFoundException($"This runs inside the project only: Gloamfield.slnx is not above {AppContext.BaseDirectory}");
    }
}
