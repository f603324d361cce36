/*
 * Pins down conventions of the shared helpers that callers rely on: the signs of angles, what
 * counts as touching, how numbers and prices are written, and how constants are cut. Each test has
 * a client of its own, whose clock, texts, settings and tables the helpers use.
 */
using Gloamfield.Engine;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Tests.Util;

public sealed class UtilsTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Angles_count_to_the_left_and_turns_to_the_right()
    {
        // Straight down is -90 here, so angles grow to the left, while VectorAngle gives -90 for a
        // left turn from X to Y. Mixing the two needs a change of sign. VecRotateRoundDir turns
        // left for positive angles.
        Assert.Equal(-90, Utils.Math.Vector2ToAngle(-Vector2.UnitY), 0.001f);
        Assert.Equal(-90, Utils.Math.VectorAngle(Vector2.UnitX, Vector2.UnitY), 0.001f);
        Assert.Equal(90, Utils.Math.VectorAngle(Vector2.UnitY, Vector2.UnitX), 0.001f);
        Assert.True(Vector2.Distance(new Vector2(0, 2), Utils.Math.GetCircleAnglePos(90, 2)) < 0.001f);
        Assert.True(Vector2.Distance(Vector2.UnitY, Utils.Math.VecRotateRoundDir(Vector2.UnitX, 90)) < 0.001f);
    }

    [Fact]
    public void Lines_cross_but_do_not_merely_touch()
    {
        Assert.True(Utils.Math.SegmentsInterPoint(new(0, 0), new(2, 2), new(0, 2), new(2, 0), out var crossing));
        Assert.Equal(Vector2.One, crossing);
        // These two share only the end point (2, 2), which is no crossing.
        Assert.False(Utils.Math.SegmentsInterPoint(new(0, 0), new(2, 2), new(2, 2), new(4, 0), out _));
        // The right edge lies outside and the corner at zero inside, so rectangles side by side do
        // not both claim a point on their border.
        Assert.False(Utils.Math.PointInRect(new Area(0, 0, 1, 1), new Vector2(1, 0.5f)));
        Assert.True(Utils.Math.PointInRect(new Area(0, 0, 1, 1), Vector2.Zero));
    }

    [Fact]
    public void A_gate_opens_again_after_its_interval()
    {
        var gate = new IntervalTime(1);

        // False means that the gate lets the caller through, and that call shuts it. The refused
        // call at 0.5 seconds does not start the interval anew, or the one at 1.1 would be refused
        // too.
        Assert.False(gate.Invalid());
        _client.Stage.Run(seconds: 0.5f);
        Assert.True(gate.Invalid());
        _client.Stage.Run(seconds: 0.6f);
        Assert.False(gate.Invalid());
    }

    [Fact]
    public void Texts_take_numbers_as_players_read_them()
    {
        // The raw text holds a backslash and an n, which become a line break. The third place has
        // no argument and is left empty, where string.Format would throw.
        ClientEntry.Localization.AddRawString("Row", "{0} of {1}\\nand {2}");

        Assert.Equal("2.5 of 3\nand ", Text.GetLanguageText("Row", 2.5f, 3));
        Assert.Equal("0.33", FormatNumber(1 / 3d));
        Assert.Equal("100000000000000000000", FormatNumber(1e20));
    }

    [Fact]
    public void Settings_keep_their_own_names()
    {
        Assert.True(Setting.GetBool(Const.LocalSettingKey.DmgText, otherwise: true));

        Setting.SetBool(Const.LocalSettingKey.DmgText, false);

        Assert.False(Setting.GetBool(Const.LocalSettingKey.DmgText, otherwise: true));
        // Stored under this plain name, so under another one a saved setting would no longer be
        // found.
        Assert.True(ClientEntry.Setting.HasSetting("DmgText"));
    }

    [Fact]
    public void Constants_are_cut_towards_zero_and_missing_ones_are_0()
    {
        // Cutting takes -2.9 to -2, where rounding down would give -3.
        ClientEntry.DataTable.Create("Const")!.Fill("\t1\t\t2.9\n\t2\t\t-2.9\n");

        Assert.Equal(2, Const.GetTableConst(1));
        Assert.Equal(-2, Const.GetTableConst(2));
        Assert.Equal(2.9f, Const.GetTableFloatConst(TableDefine.ConstType.HeroHp));
        Assert.Equal(0, Const.GetTableConst(3));
    }

    /// <summary>
    /// Case does not matter in the code. An unknown one gives two decimals without symbol or
    /// grouping.
    /// </summary>
    [Theory]
    [InlineData(4.99, "usd", "$4.99")]
    [InlineData(1234.5, "EUR", "1.234,50\u00A0€")]
    [InlineData(15000, "KRW", "₩15,000")]
    [InlineData(1234.5, "XYZ", "1234.50")]
    public void A_price_is_written_as_its_currency_is(double amount, string code, string expected) =>
        Assert.Equal(expected, Extension.FormatCurrency(amount, code));
}
