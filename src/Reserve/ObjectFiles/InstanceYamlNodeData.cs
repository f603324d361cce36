/*
 * Represents one nested instance within a saved file, with the values it overrides. The
 * constructor reads the parent's id and the list of changes from the document's text.
 * ParseObjectFileYaml later turns that id into TransformParentFileNode, and until then the
 * instance has no path.
 */
using System.Text.RegularExpressions;

namespace Gloamfield.Reserve.ObjectFiles;

public sealed record ModificationDataTarget(string fileID, string GUID, string Type);

/// <summary>One value in which an instance differs from its file.</summary>
public sealed record ModificationData(ModificationDataTarget Target, string PropertyPath, string Value, string ObjectReference);

/// <summary>Another file, placed within this one.</summary>
public sealed class InstanceYamlNodeData : YamlDataBase, IObjectNode
{
    public InstanceYamlNodeData(string text) : base(text)
    {
        TransformParentFileID = One(@"m_TransformParent: \{fileID: (-?\d*)\}");
        // The text is cut before each "- target" line. The piece before the first one, and blocks
        // that Read can't take apart, give null and are dropped by OfType.
        ModificationList = [.. Regex.Split(text, "^(?= *- target)", RegexOptions.Multiline).Select(Read).OfType<ModificationData>()];
    }

    public string ObjectName { get; set; } = "";

    public string? TransformParentFileID { get; }

    public TransformYamlNodeData? TransformParentFileNode { get; internal set; }

    public List<ModificationData> ModificationList { get; }

    /// <summary>
    /// Looks only at the files that the overrides aim at, so an instance without changes matches no
    /// guid.
    /// </summary>
    public bool IsHaveGUIDByObjectNode(string guid) => ModificationList.Exists(change => change.Target.GUID == guid);

    public string? GetRootRelativePath() => TransformParentFileNode?.PathFor(this);

    /// <summary>
    /// Each one-element pattern demands exactly one match, so a block with a missing or repeated
    /// field is dropped whole rather than read in part.
    /// </summary>
    private static ModificationData? Read(string block) =>
        Regex.Match(block, @"- target: \{fileID: (-?\d+), guid: (\w+),\s*type: (\d+)") is { Success: true, Groups: var target }
        && All(block, "propertyPath: (.*)") is [var path] && All(block, "value: (.*)") is [var value]
        && All(block, "objectReference: (.*)") is [var reference]
            ? new ModificationData(new ModificationDataTarget(target[1].Value, target[2].Value, target[3].Value), path, value, reference)
            : null;
}
