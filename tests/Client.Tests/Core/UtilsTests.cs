/*
 * Feeds helpers for numbers, times, dates, texts, colours and plane geometry with values at the
 * edges of their rules. The last test covers MainThreadQueue, which holds waiting actions and runs
 * one per call.
 */
using System.Globalization;
using tovo;

namespace Zund.Client.Tests.Core;

public class UtilsTests
{
    /// <summary>
    /// xUnit builds a new instance per case, so the expected separators do not depend on the
    /// machine's culture.
    /// </summary>
    public UtilsTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    /// <summary>
    /// Two decimals are kept below a hundred units and one from there on. The unit is picked before
    /// rounding, so 999,999 becomes 999.999 and then "1000k", not "1M".
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5,000")]
    [InlineData(1000, "1,000")]
    [InlineData(1001, "1k")]
    [InlineData(12345, "12.34k")]
    [InlineData(99999, "100k")]
    [InlineData(123456, "123.5k")]
    [InlineData(999999, "1000k")]
    [InlineData(1234567, "1.23M")]
    [InlineData(123456789, "123.5M")]
    [InlineData(1234567890, "1.23B")]
    [InlineData(123456789012, "123.5B")]
    public void Compact_numbers(long number, string expected) => Assert.Equal(expected, Utils.FormatNumberKilo(number));

    [Fact]
    public void Full_numbers_round_a_half_upwards()
    {
        // .NET's default rounding to even would give 2 here.
        Assert.Equal("3", Utils.FormatNumber(2.5f));
        Assert.Equal("1,234.50", Utils.FormatNumberDecimal(1234.5f, 2));
    }

    /// <summary>
    /// The clock rounds to whole seconds, so 3599.6 shows a full hour. The short form rounds its
    /// unit up, so 61 seconds give "2 M", but less than a minute gives 0.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:-05", "0 M")]
    [InlineData(30, "00:30", "0 M")]
    [InlineData(60, "01:00", "1 M")]
    [InlineData(61, "01:01", "2 M")]
    [InlineData(3599.6, "01:00:00", "60 M")]
    [InlineData(3601, "01:00:01", "2 H")]
    [InlineData(86399.6, "01d 00:00:00", "24 H")]
    [InlineData(90061, "01d 01:01:01", "2 D")]
    public void Durations(float seconds, string clock, string rounded) =>
        Assert.Equal((clock, rounded), (Utils.FormatTime(seconds), Utils.FormatTimeFriendlyShort(seconds)));

    [Fact]
    public void A_server_date_needs_its_milliseconds()
    {
        var date = Utils.GetDateValue(JsonValue.Create("2019-03-01T10:20:30.000Z"));

        Assert.Equal((new DateTime(2019, 3, 1, 10, 20, 30), DateTimeKind.Utc), (date, date?.Kind));
        Assert.Null(Utils.GetDateValue("2019-03-01T10:20:30Z"));
        Assert.Null(Utils.GetDateValue(null));
    }

    [Fact]
    public void Texts()
    {
        Assert.Equal("Zhcb", Utils.EncodeDigitPairs("5172019"));
        Assert.Equal("Troop attack bonus", Utils.FormatCamelCaseStrings("troopAttackBonus", true));
        Assert.Equal("a%20b%2Bc", Utils.EscapeURL("a b+c"));
        Assert.Equal("FF8000", Utils.ColorToHex(Utils.HexToColor("FF8000")));
        Assert.Equal(128 / 255f, "#00000080".ToColor().A);
        Assert.Equal(GameView.City, "1".ToEnum(GameView.City));
    }

    /// <summary>
    /// The emoji fills two UTF-16 units, so a cut at index 1 would leave half of it.
    /// </summary>
    [Theory]
    [InlineData("😀", 0, 1, "")]
    [InlineData("😀b", 0, 1, "b")]
    [InlineData("😀b", 1, 2, "b")]
    [InlineData("abc", 1, 10, "bc")]
    [InlineData("abc", 3, 1, "")]
    public void A_substring_never_splits_a_character(string text, int start, int length, string expected) =>
        Assert.Equal(expected, text.UnicodeSafeSubstring(start, length));

    /// <summary>
    /// Degrees run clockwise from +Z, and two equal points give 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(-1, -1, 225)]
    [InlineData(-1, 0, 270)]
    public void Headings(float x, float z, int degrees) =>
        Assert.Equal(degrees, TOVO_Utils.GetDirectionXZ(Vector3.Zero, new(x, 0, z)));

    /// <summary>
    /// Both points lie on the endless line, in the order of its direction, so they are filled in
    /// even when the segment misses the circle, as from -3 to -2.
    /// </summary>
    [Theory]
    [InlineData(-2, 2, 2, -1)]
    [InlineData(-2, 0, 1, -1)]
    [InlineData(0, -2, 2, 1)]
    [InlineData(-3, -2, 0, -1)]
    public void A_segment_against_the_unit_circle(float from, float to, int result, float first)
    {
        Assert.Equal(
            result,
            TOVO_Utils.CircleLineCollision(new(from, 0), new(to, 0), Vector2.Zero, 1, out var one, out var other)
        );
        Assert.Equal((first, -first), (one.X, other.X));
    }

    /// <summary>
    /// x advances by 1 per point; y would be 0.33 and 0.67 in between and loses its fraction.
    /// </summary>
    [Fact]
    public void Points_on_a_line_step_along_the_longer_axis() =>
        Assert.Equal(
            [new(0.5f, 0), new(1.5f, 0), new(2.5f, 0), new(3.5f, 1)],
            Utils.GetIntermediatePointsOnLine(new(0.5f, 0), new(3.5f, 1))
        );

    [Fact]
    public void The_task_queue_holds_a_hundred_and_runs_them_singly_in_order()
    {
        var (queue, ran) = (new MainThreadQueue(), new List<int>());
        // This takes one of the hundred places, so 99 of the next 100 fit. It leaves the queue
        // although it throws, or 1 and 2 could not run next.
        queue.TryAdd(() => throw new InvalidOperationException());
        var accepted = Enumerable.Range(1, 100).Count(number => queue.TryAdd(() => ran.Add(number)));

        Assert.Throws<InvalidOperationException>(queue.RunNext);
        queue.RunNext();
        queue.RunNext();

        Assert.Equal(99, accepted);
        Assert.Equal([1, 2], ran);
        Assert.True(queue.TryAdd(() => { }));
    }
}
