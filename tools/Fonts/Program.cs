using Gloamfield.Fonts;

// Makes the files of content/Fonts, and helps Thai texts to break.
//   dotnet run --project tools/Fonts                     takes the fonts from their packages and cuts them to what is needed
//   dotnet run --project tools/Fonts -- thai FILE...     marks the ends of words in Thai texts, which are written without spaces
try
{
    if (args is ["thai", .. var files])
    {
        foreach (var file in files)
            Console.WriteLine($"{file}: {ThaiWords.MarkFile(file)} ends of words");
    }
    else
    {
        FontCutter.CutAll(FindRoot());
    }

    return 0;
}
catch (FontToolException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

static string FindRoot()
{
    var folder = Directory.GetCurrentDirectory();
    while (!File.Exists(Path.Combine(folder, "Gloamfield.slnx")))
        folder = Path.GetDirectoryName(folder) ?? throw new FontToolException("Run this inside the repository.");
    return folder;
}
