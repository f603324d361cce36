/*
 * Builds object trees from XML held in strings and checks what the content loader makes of them.
 * Sign, Board, BoardData and BoardRow are small types the XML names as elements; TestStage hands
 * this assembly to the stage for that. A test writes its texts as files through TestStage, asks
 * Stage.Content for a template, and then inspects created copies or expects Check to throw. The
 * Board constant refers to Parts/Sign and Data/Board, so those files must be supplied with it.
 */
using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Tests.Templates;

public sealed class Sign : Component
{
    public string Text = "";
    public Color Ink = Color.White;
}

/// <summary>
/// The fields are bound in different ways: titleSign, lamps and rowTemplate by the name of an
/// object in the tree, Elsewhere and Data by attributes on the Board element. The nullable extra
/// may stay unbound, while a missing titleSign is an error.
/// </summary>
public sealed class Board : Component
{
    public Sign titleSign = null!;
    public Sign? extra;
    public SceneObject[] lamps = null!;
    public Template rowTemplate = null!;
    public Transform Elsewhere = null!;
    public BoardData Data = null!;

    public string AtWaking { get; private set; } = "";

    /// <summary>
    /// Keeps the text as it was on waking, which proves that titleSign was bound before this call;
    /// an unbound one would throw here.
    /// </summary>
    protected internal override void OnWoken() => AtWaking = titleSign.Text;
}

public sealed class BoardData : DataAsset
{
    public float[] Speeds = [];
    public Vector2 Size;
    public List<BoardRow> Rows = [];
}

public sealed class BoardRow
{
    public string Name = "";
    public int Count;
}

public sealed class TemplateTests
{
    private const string Board =
        """
        <Object name="Board" layer="Hero" tag="Sign" position="3,4">
          <Board Elsewhere="@Wall/Hook" Data="Data/Board" />
          <Object template="Parts/Sign" name="titleSign" text="Welcome" />
          <Object name="lamps"><Object name="A" /><Object name="B" active="false" /></Object>
          <Object name="rowTemplate"><Sign Text="row" /></Object>
          <Object name="Wall"><Object name="Hook" rotation="90" /></Object>
        </Object>
        """;

    /// <summary>
    /// A $ name takes the parameter declared on the Template element, whose attribute value is the
    /// default. Board passes text="Welcome" but no ink, so the sign turns out red.
    /// </summary>
    private const string SignPart =
        """<Template text="..." ink="#ff0000"><Object scale="2"><Sign Text="$text" Ink="$ink" /></Object></Template>""";

    private const string Data =
        """<BoardData Speeds="1 2.5 4" Size="7,8"><Rows><BoardRow Name="a" Count="3" /><BoardRow Name="b" /></Rows></BoardData>""";

    [Fact]
    public void A_template_makes_bound_copies()
    {
        using var test = new TestStage(("Board.xml", Board), ("Parts/Sign.xml", SignPart), ("Data/Board.xml", Data));
        // The object comes from Board.xml at the root although the name begins with Assets/Data/;
        // Data/Board.xml holds the data asset and would give no Board component.
        var template = test.Stage.Content.Template("Assets/Data/Board");

        var one = template.Create(test.Stage).Get<Board>()!;
        var two = template.Create(test.Stage).Get<Board>()!;

        Assert.Equal("Welcome", one.AtWaking);
        Assert.Equal(new Color(255, 0, 0), one.titleSign.Ink);
        Assert.Equal(new Vector2(2), one.titleSign.Transform.LocalScale);
        Assert.Null(one.extra);
        Assert.Equal(["A", "B"], one.lamps.Select(lamp => lamp.Name));
        Assert.Equal(90, one.Elsewhere.LocalRotation);
        Assert.Equal((1, "Sign", new Vector2(3, 4)), (one.Object.Layer, one.Object.Tag, one.Transform.Position));
        Assert.Equal([1, 2.5f, 4], one.Data.Speeds);
        Assert.Equal(3, one.Data.Rows[0].Count);
        // An object bound to a Template field is taken out of the copy's tree and exists just as
        // something to create from.
        Assert.Null(one.Object.Find("rowTemplate"));
        Assert.Equal("row", one.rowTemplate.Create<Sign>(one.Object).Text);
        Assert.NotSame(one.titleSign, two.titleSign);
        Assert.Same(one.Data, two.Data);
        Assert.Empty(test.Errors);
    }

    /// <summary>
    /// With lamps='2', plain keeps its default of true: the crest is dropped, the lamp comes twice,
    /// and the content goes into body because of inside="body". With plain='false' the crest stays
    /// and the lamp goes; a lands in the slot foot, and b, sent to '.', becomes a child of the
    /// root.
    /// </summary>
    [Theory]
    [InlineData("", "", "body")]
    [InlineData("lamps='2'", "<Object name='a' />", "lamp lamp body(a)")]
    [InlineData("", "<Object name='a' into='foot' /><Object name='foot' into='.' />", "body foot")]
    [InlineData("plain='false'", "<Object name='a' into='foot' /><Object name='b' into='.' />", "crest body foot(a) b")]
    public void An_included_template_has_places_and_parts_that_parameters_decide(string arguments, string content, string expected)
    {
        const string frame =
            """
            <Template inside="body" plain="true" lamps="0">
              <Object>
                <Object name="crest" unless="$plain" /><Object name="lamp" if="$plain" times="$lamps" />
                <Object name="body" /><Object name="foot" slot="true" />
              </Object>
            </Template>
            """;
        using var test = new TestStage(("Frame.xml", frame), ("Page.xml", $"<Object template='Frame' {arguments}>{content}</Object>"));

        Assert.Equal(expected, Outline(test.Stage.Content.Template("Page").Create(test.Stage)));

        static string Outline(SceneObject thing) => string.Join(' ', thing.Children.Select(Branch));
        static string Branch(SceneObject thing) => thing.Children.Count > 0 ? $"{thing.Name}({Outline(thing)})" : thing.Name;
    }

    [Fact]
    public void A_field_takes_the_name_of_its_own_file_before_a_nearer_one_within_a_piece()
    {
        // The file's own sign lies one level deeper than the sign inside the piece, so a search
        // that simply took the nearest name would find "the piece's" and fail the test.
        var board = Board.Replace("""<Object template="Parts/Sign" name="titleSign" text="Welcome" />""",
            """<Object template="Piece"><Object><Object template="Parts/Sign" name="titleSign" text="own" /></Object></Object>""");
        const string piece = """<Object><Object template="Parts/Sign" name="titleSign" text="the piece's" /></Object>""";
        using var test = new TestStage(("Board.xml", board), ("Piece.xml", piece), ("Parts/Sign.xml", SignPart), ("Data/Board.xml", Data));

        Assert.Equal("own", test.Stage.Content.Template("Board").Create(test.Stage).Get<Board>()!.titleSign.Text);
    }

    /// <summary>
    /// The number is the line of the faulty element, counted from 1, so the blank line before Board
    /// in one case moves the fault to 3.
    /// </summary>
    [Theory]
    [InlineData("<Object>\n<Object into='Attic' /></Object>", 2, "there is no \"Attic\"")]
    [InlineData("<Object>\n<Sing /></Object>", 2, "nobody knows a <Sing>")]
    [InlineData("<Object>\n<Sign Txt='a' /></Object>", 2, "Sign has no \"Txt\"")]
    [InlineData("<Object>\n<Sign Ink='red' /></Object>", 2, "\"red\" is not a colour")]
    [InlineData("<Object layer='Sky' />", 1, "no layer is called \"Sky\"")]
    [InlineData("<Object>\n\n<Board /></Object>", 3, "Board.titleSign needs an object \"titleSign\"")]
    [InlineData("<Object>\n<Board /><Object name='titleSign' /></Object>", 2, "needs a Sign on the object \"titleSign\"")]
    [InlineData(
        "<Object>\n<Board Elsewhere='@.' /><Object name='lamps' />"
        + "<Object name='rowTemplate'><Object name='titleSign'><Sign /></Object></Object></Object>",
        2, "Board.titleSign refers to an object that is only kept as a template")]
    [InlineData("<Object>\n<Object template='Nowhere' /></Object>", 2, "there is no such file")]
    [InlineData("<Object>\n</Objekt>", 2, "")]
    public void Mistakes_are_reported_with_their_place(string text, int line, string reason)
    {
        using var test = new TestStage(("Bad.xml", text));

        var fault = Assert.Throws<ContentException>(() => test.Stage.Content.Check("Bad"));

        Assert.Equal(line, fault.Line);
        Assert.Contains(reason, fault.Message);
    }
}
