/*
 * Reads the name and the component ids from an object's document when constructed. The links to
 * the placement and the component nodes start empty and are set from outside; the path and GUID
 * lookups rest on them.
 */
using System.Text.RegularExpressions;

namespace Gloamfield.Reserve.ObjectFiles;

public sealed class ObjectYamlNodeData : YamlDataBase, IObjectNode
{
    public ObjectYamlNodeData(string text) : base(text)
    {
        // A stripped document leaves name and ids empty; its lines are not searched, since a
        // missing name would be logged as an error.
        if (IsStripped)
            return;
        ObjectName = Unescape((One("m_Name: (.*)") ?? "").Replace("\"", ""));
        ComponentFileIDList = All(@"- component: \{fileID: (-?\d+)\}");
    }

    public string ObjectName { get; set; } = "";

    public List<string> ComponentFileIDList { get; } = [];

    public TransformYamlNodeData? TransformNode { get; internal set; }

    /// <summary>All but its placement.</summary>
    public List<YamlDataBase> ComponentList { get; } = [];

    /// <summary>
    /// Searches the text of the linked components only, not this document or the placement.
    /// </summary>
    public bool IsHaveGUIDByObjectNode(string guid) => ComponentList.Exists(component => component.IsHaveGUID(guid));

    public string? GetRootRelativePath() => TransformNode?.PathFor(this);

    private static string Unescape(string name) =>
        Regex.Replace(name, @"\\(u[0-9a-fA-F]{4}|x[0-9a-fA-F]{2}|[\\nrt])", static escape => Regex.Unescape(escape.Value));
}
