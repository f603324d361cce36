using System.Text.RegularExpressions;

namespace Gloamfield.Reserve.ObjectFiles;

/// <summary>A component with a class of the game's own.</summary>
public sealed class ScriptYamlNodeData : YamlDataBase
{
    public ScriptYamlNodeData(string text) : base(text) => ScriptGUID = One(@"m_Script: \{fileID: \d+, guid: (\w+)");

    public string? ScriptGUID { get; }

    /// <summary>The names of its fields that refer to a document.</summary>
    public List<string> GetParameterNameByFileID(string id) => All($@"  (\S+): \{{fileID: {Regex.Escape(id)}\}}");
}
