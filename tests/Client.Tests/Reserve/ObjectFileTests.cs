/*
 * Feeds a small hand-written object file to EditorUtils.ObjectFile and checks what it says about
 * paths, ids and references. One sample serves the three tests: parsed with Windows line ends,
 * searched as raw text for guids, and damaged to see what is logged and what survives.
 */
using Gloamfield.Reserve.ObjectFiles;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class ObjectFileTests : TrialStage
{
    /// <summary>
    /// Farm (1) and Mühle (4) are linked through their transforms 2 and -5, which covers a negative
    /// id and an escaped name. The instance (6) hangs below -5, and its first change breaks over
    /// two lines.
    /// </summary>
    private const string Farm = """
        %YAML 1.1
        --- !u!1 &1
        Object:
          - component: {fileID: 2}
          - component: {fileID: 3}
          m_Name: Farm
        --- !u!4 &2
        Transform:
          m_Object: {fileID: 1}
          m_Children:
          - {fileID: -5}
        --- !u!9 &3
        Script:
          m_Script: {fileID: 7, guid: ab12}
          mill: {fileID: 4}
          other: {fileID: 44}
        --- !u!1 &4
        Object:
          - component: {fileID: -5}
          m_Name: "M\u00FChle"
        --- !u!4 &-5
        UiRect:
          m_Object: {fileID: 4}
          m_Father: {fileID: 2}
        --- !u!8 &6
        Instance:
          m_TransformParent: {fileID: -5}
          - target: {fileID: 1, guid: cd34,
              type: 3}
            propertyPath: speed
            value: 2
            objectReference: {fileID: 0}
          - target: {fileID: 1, guid: ef56}
            propertyPath: speed
            value: 2
            objectReference: {fileID: 0}

        """;

    [Fact]
    public void A_sound_file_answers_all_questions_and_logs_nothing()
    {
        var nodes = EditorUtils.ObjectFile.ParseObjectFileYaml(Farm.ReplaceLineEndings("\r\n"));

        Assert.Equal(["Farm", "Farm/Mühle", "Farm/Mühle"], nodes.Select(node => node.GetRootRelativePath()));
        Assert.Equal(["-5"], ((ObjectYamlNodeData)nodes[0]).TransformNode!.ChildrenFileIDList);
        Assert.Equal(["4"], EditorUtils.ObjectFile.FindNodeFileIDByPath(nodes, "Farm/Mühle"));
        Assert.Equal(["3"], EditorUtils.ObjectFile.FindNodeFileIDByPath(nodes, "Farm", "ab12"));
        Assert.Null(EditorUtils.ObjectFile.FindNodeFileIDByPath(nodes, "Barn"));
        // mill points to 4 and other to 44, so ids must be compared whole, not by their beginning.
        Assert.Equal(["mill"], EditorUtils.ObjectFile.FindReferenceNodeParameter(nodes, "4")["Farm"]);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Read as a pattern, a.12 would match ab12 and a lone bracket would throw, so both rows demand
    /// a literal search.
    /// </summary>
    [Theory]
    [InlineData("ab12", 1)]
    [InlineData("cd34", 1)]
    [InlineData("ef56", 0)] // its change has no type
    [InlineData("a.12", 0)]
    [InlineData("(", 0)]
    public void Ids_are_found_as_they_are_written(string guid, int count) =>
        Assert.Equal(count, EditorUtils.ObjectFile.FindGUIDNode(Farm, guid).Count);

    [Fact]
    public void Damage_is_logged_and_the_rest_is_read()
    {
        // Takes the colon from a type line and makes transforms 2 and -5 each other's father, so a
        // walk to the root has to end despite the circle.
        var damaged = Farm.Replace("Script:\n  m_", "Script\n  m_").Replace("  m_Children:", "  m_Father: {fileID: -5}");

        var nodes = EditorUtils.ObjectFile.ParseObjectFileYaml(damaged);

        Assert.Equal("Farm/Mühle", nodes[1].GetRootRelativePath());
        Assert.Equal(["预制体类型正则解析错误", "空"], Client.Errors.Select(error => error.Split(' ')[0]));
    }
}
