namespace Gloamfield.Reserve.ObjectFiles;

/// <summary>The placement of an object: it knows the parent.</summary>
public sealed class TransformYamlNodeData : YamlDataBase
{
    public TransformYamlNodeData(string text) : base(text)
    {
        FatherID = Reference("m_Father");
        if (IsStripped)
        {
            InstanceFileID = Reference("m_Instance");
            return;
        }

        ObjectFileID = Reference("m_Object");
        ChildrenFileIDList = All(string.Concat(All(@"m_Children:\n((?:  - .*\n?)*)")), @"\{fileID: (-?\d+)\}");
    }

    public string? FatherID { get; }

    public string? InstanceFileID { get; }

    public string? ObjectFileID { get; }

    public List<string> ChildrenFileIDList { get; } = [];

    public TransformYamlNodeData? FatherNode { get; internal set; }

    public bool IsChildrInstance => IsStripped;

    /// <param name="asker">Lends its name to placements without an object.</param>
    internal string PathFor(IObjectNode asker)
    {
        var (names, seen) = (new Stack<string>(), new HashSet<TransformYamlNodeData>());
        for (var here = this; here != null && seen.Add(here); here = here.FatherNode) // a damaged file may lead in a circle
            names.Push((here.ObjectNode ?? asker).ObjectName);
        return string.Join('/', names);
    }

    private string? Reference(string key) => One(key + @": *\{fileID: *(-?\d+)\}", mayLack: true);
}
