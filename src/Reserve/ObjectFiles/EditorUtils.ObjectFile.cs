/*
 * Reads the text of a saved object tree into linked nodes and answers questions about them by
 * path, guid or file id. ParseObjectFileYaml comes first: it cuts the text into documents, indexes
 * them by id, and then joins transforms, objects, components and instances. The path and reference
 * searches rely on those links, so they need the list it returns. Broken links are logged and left
 * open, and parsing goes on.
 */
using System.Text.RegularExpressions;

namespace Gloamfield.Reserve.ObjectFiles;

public static class EditorUtils
{
    /// <summary>Answers a tool's questions about a tree of objects that an editor has saved, each part as one YAML document.</summary>
    public static class ObjectFile
    {
        /// <summary>All objects, then all nested instances.</summary>
        public static List<IObjectNode> ParseObjectFileYaml(string text)
        {
            // The lookahead cuts before each header without consuming it, so every block keeps its
            // own. Skip(1) drops what stands before the first header, even if that is empty.
            var nodes = Regex.Split(text.ReplaceLineEndings("\n"), "^(?=--- !u!)", RegexOptions.Multiline).Skip(1)
                .Select(ObjectFileYamlFactory.ObjectFileYaml).OfType<YamlDataBase>().ToList();
            // A lookup answers a missing or null id with an empty sequence, so the linking below
            // needs no key checks. Documents that share an id are all kept, and the first of the
            // wanted kind is used.
            var byId = nodes.Where(static node => node.fileID != "").ToLookup(static node => (string?)node.fileID);
            // Transforms must be linked before objects. Linking an object leaves out the id of its
            // TransformNode, and if that weren't set yet, its transform would be logged as an
            // empty part.
            foreach (var placement in nodes.OfType<TransformYamlNodeData>())
                Link(placement, byId, text);
            foreach (var thing in nodes.OfType<ObjectYamlNodeData>())
                Link(thing, byId);
            foreach (var instance in nodes.OfType<InstanceYamlNodeData>())
                instance.TransformParentFileNode = byId[instance.TransformParentFileID].OfType<TransformYamlNodeData>().FirstOrDefault();
            return [.. nodes.OfType<ObjectYamlNodeData>(), .. nodes.OfType<InstanceYamlNodeData>()];
        }

        public static List<IObjectNode> FindGUIDNode(string text, string guid) =>
            ParseObjectFileYaml(text).FindAll(node => node.IsHaveGUIDByObjectNode(guid));

        /// <summary>
        /// The id of the object at a path, or with a guid those of its scripts of that class; none when no object is there.
        /// </summary>
        public static List<string>? FindNodeFileIDByPath(List<IObjectNode> nodes, string relativePath, string? guid = null)
        {
            foreach (var node in nodes)
            {
                // Nodes without a path are logged and passed over. An instance at the wanted path
                // doesn't match either, since only objects do. The first match ends the search,
                // and a guid that none of its scripts has gives an empty list, not null.
                if (node.GetRootRelativePath() is not { } path)
                    Utils.Debugger.LogWarning(node.ObjectName + "节点没有找到相对路线，多半是个嵌套预制体 (its path was not found)");
                else if (path == relativePath && node is ObjectYamlNodeData thing)
                    return guid == null
                        ? [thing.fileID]
                        : [.. ScriptsOf(thing).Where(one => one.ScriptGUID == guid).Select(one => one.fileID)];
            }

            return null;
        }

        /// <summary>Adds the names of all fields that refer to a document, under the paths of their objects.</summary>
        public static Dictionary<string, List<string>> FindReferenceNodeParameter(
            List<IObjectNode> nodes, string fileID, Dictionary<string, List<string>>? found = null)
        {
            // A dictionary passed in is extended and returned, so results from several calls can
            // be gathered in one.
            found ??= [];
            foreach (var thing in nodes.OfType<ObjectYamlNodeData>())
            {
                // Objects that share a path share one entry: when TryAdd finds the path taken, the
                // names are appended to the list already there.
                var names = ScriptsOf(thing).SelectMany(script => script.GetParameterNameByFileID(fileID)).ToList();
                if (names.Count > 0 && thing.GetRootRelativePath() is { } path && !found.TryAdd(path, names))
                    found[path].AddRange(names);
            }

            return found;
        }

        public static string RecursionGetRelativePath(Transform transform) => transform.Object.ToString();

        private static IEnumerable<ScriptYamlNodeData> ScriptsOf(ObjectYamlNodeData thing) =>
            thing.ComponentList.OfType<ScriptYamlNodeData>();

        private static void Link(TransformYamlNodeData placement, ILookup<string?, YamlDataBase> byId, string text)
        {
            placement.FatherNode = byId[placement.FatherID].OfType<TransformYamlNodeData>().FirstOrDefault();
            // Both directions are set together, since objects reach their place through
            // TransformNode. A transform that names no object is passed over silently; only an id
            // that leads nowhere is logged.
            if (byId[placement.ObjectFileID].OfType<ObjectYamlNodeData>().FirstOrDefault() is { } thing)
                (placement.ObjectNode, thing.TransformNode) = (thing, placement);
            else if (placement.ObjectFileID != null)
                Utils.Debugger.LogError($"The placement {placement.fileID} has no object {placement.ObjectFileID} in\n{text}");
        }

        private static void Link(ObjectYamlNodeData thing, ILookup<string?, YamlDataBase> byId)
        {
            foreach (var id in thing.ComponentFileIDList.Where(id => id != thing.TransformNode?.fileID))
            {
                // A part is taken only while it has no owner, so it belongs to one object at most.
                // An unknown id, an id listed twice and a part already claimed by another object
                // all end in the log.
                if (byId[id].FirstOrDefault(static node => node is not (IObjectNode or TransformYamlNodeData)) is { ObjectNode: null } part)
                {
                    part.ObjectNode = thing;
                    thing.ComponentList.Add(part);
                }
                else
                {
                    Utils.Debugger.LogError("空 (empty)");
                }
            }
        }
    }
}
