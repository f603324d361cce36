using Gloamfield;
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
        FontCutter.CutAll(Repository.Root);
    }

    return 0;
}
catch (FontToolException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
