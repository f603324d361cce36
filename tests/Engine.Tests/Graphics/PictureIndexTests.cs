/*
 * Checks how lines of Pictures/index.txt become pictures, and what is told when a line, a name or
 * a file is bad. Sizes come from the index alone, so most tests need neither a window nor picture
 * files. A bad line throws, a missing picture gives a warning and a substitute, and a broken file
 * fails the task of FinishReading.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Tests.Graphics;

/// <summary>
/// Lets a template name a picture in an attribute, so the tests can see what the loader puts into
/// the field.
/// </summary>
public sealed class PictureFrame : Component
{
    public Picture Picture = null!;
}

public sealed class PictureIndexTests
{
    private const string Index =
        """
        # name page x y width height
        monsters/onion 2 10 20 100 80 pivot=0.5,0.06 trim=14,20,137,137
        ui/panel 0 0 0 96 96 slice=20,21,22,23
        grounds/field grounds/field.webp 0 0 512 512 units=64
        """;

    [Fact]
    public void Sizes_and_places_are_known_without_a_window()
    {
        using var test = new TestStage(
            ("Pictures/index.txt", Index),
            ("Frame.xml", """<Object><PictureFrame Picture="monsters/onion" /></Object>"""));

        var onion = test.Stage.Content.Template("Frame").Create(test.Stage).Get<PictureFrame>()!.Picture;
        var panel = test.Stage.Pictures.Find("ui/panel");

        // The trim puts the 100 by 80 cutout at 14, 20 in a whole of 137 by 137, and the whole
        // counts as one unit. Below it remain 137 - 20 - 80 = 37 rows.
        Assert.Equal(Vector2.One, onion.Size);
        // 37 rows are left out below, 14 columns at the left.
        Assert.Equal(new Vector2(-0.5f + 14 / 137f, -0.06f + 37 / 137f), onion.Place.Min);
        Assert.Equal(new Vector2(100, 80) / 137, onion.Place.Size);
        Assert.Equal(new Vector2(64), panel.Size);
        Assert.Equal(new Borders(20, 21, 22, 23), panel.Slices);
        // 512 pixels at units=64 make 8.
        Assert.Equal(new Vector2(8), test.Stage.Pictures.Find("grounds/field").Size);
    }

    [Fact]
    public void A_missing_picture_is_reported_once_and_has_a_size()
    {
        using var test = new TestStage();
        var warnings = new List<string>();
        test.Stage.Log.Written += (_, text, _) => warnings.Add(text);

        var picture = test.Stage.Pictures.Find("monsters/nobody");

        // The second search returns the same substitute and adds no warning.
        Assert.Same(picture, test.Stage.Pictures.Find("monsters/nobody"));
        Assert.Equal(["There is no picture \"monsters/nobody\""], warnings);
        Assert.InRange(picture.Size.X, 0.1f, 1);
    }

    [Fact]
    public void A_missing_picture_is_reported_with_the_place_that_names_it()
    {
        const string piece = """<Template picture="monsters/onion"><Object><PictureFrame Picture="$picture" /></Object></Template>""";
        const string beet = "<Object>\n<Object template='Piece' picture='monsters/bet' /></Object>";
        using var test = new TestStage(("Pictures/index.txt", Index), ("Piece.xml", piece), ("Beet.xml", beet));
        var warnings = new List<string>();
        test.Stage.Log.Written += (_, text, _) => warnings.Add(text);

        test.Stage.Content.Check("Piece");
        test.Stage.Content.Check("Beet");

        Assert.Equal(["There is no picture \"monsters/bet\", which Beet.xml:2 names"], warnings);
    }

    [Theory]
    [InlineData("onion 1 0 0 10")]
    [InlineData("onion 1 0 0 10 ten")]
    [InlineData("onion 1 0 0 10 10 pivot=1")]
    [InlineData("onion 1 0 0 10 10 colour=red")]
    public void A_line_that_makes_no_sense_is_reported_with_its_place(string line)
    {
        using var test = new TestStage(("Pictures/index.txt", "# pictures\n" + line));

        // The comment in front counts as a line, so the bad one is the second.
        Assert.Equal(2, Assert.Throws<ContentException>(() => test.Stage.Pictures.Find("onion")).Line);
    }

    [Fact]
    public void What_cannot_be_read_ahead_is_named_and_can_be_tried_again()
    {
        using var test = new TestStage(("Pictures/index.txt", "seen ../block.png 0 0 8 8\nunseen far.webp 0 0 8 8"));
        test.Stage.Pictures.WillBeSeen = true;
        // Only "seen" is asked for. The file of "unseen" never exists, yet the last reading
        // succeeds, so it isn't touched.
        test.Stage.Pictures.ReadAhead("seen");
        Assert.Contains("block.png", Read().Exception?.InnerException?.Message);

        TestPage.Save(test.Stage.Content.Folder);
        var file = Path.Combine(test.Stage.Content.Folder, "block.png");
        var whole = File.ReadAllBytes(file);
        // Half a file exists but can't be decoded, which is a different failure from a missing
        // one.
        File.WriteAllBytes(file, whole[..(whole.Length / 2)]);
        Assert.Contains("block.png", Read().Exception?.InnerException?.Message);

        File.WriteAllBytes(file, whole);
        Assert.True(Read().IsCompletedSuccessfully);

        Task Read()
        {
            var reading = test.Stage.Pictures.FinishReading();
            // Polls instead of awaiting, as a failed task would throw here and the callers want to
            // look at its exception. The time limit turns a hang into a failure.
            Assert.True(SpinWait.SpinUntil(() => reading.IsCompleted, TimeSpan.FromMinutes(2)));
            return reading;
        }
    }
}
