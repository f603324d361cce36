using System.Text.RegularExpressions;

namespace Gloamfield.Reserve.ObjectFiles;

/// <summary>One document of an object file. What can't be read in it is logged and stays empty.</summary>
public class YamlDataBase
{
    public YamlDataBase(string text)
    {
        YamlOriginal = text;
        fileID = One(@"^--- !u!\d+ &(-?\d+)") ?? "";
    }

    public string fileID { get; }

    public string YamlOriginal { get; }

    /// <summary>The object that it is a component of.</summary>
    public ObjectYamlNodeData? ObjectNode { get; internal set; }

    /// <summary>It stands for something that lives in a nested instance.</summary>
    protected bool IsStripped => All(@"\A--- \S+ \S+ (stripped)").Count > 0;

    public bool IsHaveGUID(string guid) => YamlOriginal.Contains(guid);

    protected static List<string> All(string text, string pattern) =>
        [.. Regex.Matches(text, pattern, RegexOptions.Multiline).Select(static match => match.Groups[1].Value)];

    protected List<string> All(string pattern) => All(YamlOriginal, pattern);

    protected string? One(string pattern, bool mayLack = false)
    {
        var found = All(pattern);
        if (found.Count > 1 || found.Count == 0 && !mayLack)
            Utils.Debugger.LogError("正则解析错误 (unknown form) " + YamlOriginal);
        return found is [var only] ? only : null;
    }
}
