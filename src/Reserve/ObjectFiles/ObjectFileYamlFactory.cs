/*
 * Picks the node class for one document by the word on its second line and hands it the whole text
 * to read.
 */
namespace Gloamfield.Reserve.ObjectFiles;

public static class ObjectFileYamlFactory
{
    /// <summary>The node of a document, by the kind that the line after its header names.</summary>
    public static YamlDataBase? ObjectFileYaml(string document)
    {
        // At most three pieces are split off, so the long body stays whole; a document of one line
        // gives "" and ends in the log.
        var line = document.Split('\n', 3).ElementAtOrDefault(1) ?? "";
        if (!line.Contains(':'))
        {
            Utils.Debugger.LogError("预制体类型正则解析错误 (unknown kind of object) " + document);
            return null;
        }

        // "Transform:" gives "Transform"; cutting at the last colon also drops a carriage return
        // after it. Unlisted kinds still get a node with id and text.
        return line[..line.LastIndexOf(':')].TrimStart() switch
        {
            "Object" => new ObjectYamlNodeData(document),
            "Transform" or "UiRect" => new TransformYamlNodeData(document),
            "Instance" => new InstanceYamlNodeData(document),
            "Script" => new ScriptYamlNodeData(document),
            _ => new YamlDataBase(document),
        };
    }
}
