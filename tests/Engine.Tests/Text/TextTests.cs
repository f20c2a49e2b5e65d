/*
 * Checks the markup parser, the line breaker and the layout of text. No stage is needed, as
 * Markup, Japanese and TextLayout are called directly. Widths are never written as numbers: a test
 * measures a piece of text with one TextLayout and passes that width to another, so the expected
 * breaks don't hang on the metrics of a font.
 */
using System.Numerics;
using SkiaSharp;

namespace Zund.Engine.Tests;

public class TextTests
{
    private static readonly TextStyle Style = TextStyle.Default;

    [Theory]
    [InlineData("[FF0000]a[-][b]b[/b][c]c[/c][url=x]d[/url]", "abcd")]
    [InlineData("<b>a</b><color=#00FF00>b</color><#0000FF>c<size=20>d", "abcd")]
    [InlineData("<ABC> [X:1  Y:2] [12345] <color=nope> <size=0>", "<ABC> [X:1  Y:2] [12345] <color=nope> <size=0>")]
    [InlineData("[-]</color>[[b]a] 1 < 2 [b]x[/b] > 0", "[a] 1 < 2 x > 0")]
    public void Known_tags_vanish_and_others_print(string text, string shown) =>
        Assert.Equal(shown, Markup.Strip(text));

    [Fact]
    public void Colours_nest_across_both_markups()
    {
        var runs = Markup.Parse("a[FF0000]b<color=#00FF0000><b>c[-]d</color>e");

        // Both markups share one stack of colours: "[-]" ends the green that "<color>" began, and
        // "</color>" ends the red of "[FF0000]". Bold is never closed and lasts to the end.
        Assert.Equal([null, Color.Red, Color.Green.WithAlpha(0), Color.Red, null], runs.Select(run => run.Color));
        Assert.Equal([false, false, true, true, true], runs.Select(run => run.Bold));
    }

    [Fact]
    public void A_players_tags_print_as_typed()
    {
        const string typed = "[FF0000]<b>me[url=x]";

        // Escaped text survives the parser even inside real tags; with Markup off it needs no
        // escape.
        Assert.Equal(typed, Markup.Strip($"[b]{Markup.Escape(typed)}[/b]"));
        Assert.Equal(typed, new TextLayout(typed, Style with { Markup = false }).PlainText);
    }

    [Fact]
    public void Japanese_breaks_between_its_phrases()
    {
        const string text = "城壁を築いてテレポートを3個お使いください";
        var pieces = text.Select(
            (letter, i) => i > 0 && !Japanese.Binds(text[i - 1], letter) ? $"|{letter}" : $"{letter}"
        );

        Assert.Equal("城壁を|築いて|テレポートを|3個お使いください", string.Concat(pieces));
    }

    [Theory]
    [InlineData("Use Speed-", true)]
    [InlineData("Use Speed-Up", false)]
    public void A_line_that_ends_inside_a_hyphenated_word_is_badly_broken(string firstLine, bool isBad)
    {
        // The line is just wide enough for firstLine. With "Use Speed-" the break falls after the
        // hyphen and tears the word; with "Use Speed-Up" only "today" moves down.
        var layout = new TextLayout("Use Speed-Up today", Style, new TextLayout(firstLine, Style).Width);

        Assert.Equal((2, isBad), (layout.LineCount, layout.BadBreaks > 0));
    }

    [Theory]
    [InlineData("These troops must first be", true)]
    [InlineData("researched at the University.", false)]
    public void A_short_line_between_longer_ones_is_a_gap(string widestLine, bool isGap)
    {
        const string text = "These troops must first be researched at the University. Go there now?";
        // At the narrower width "University." no longer fits behind "researched at the", which
        // leaves a short second line between two longer ones. At the wider one the second line is
        // the longest.
        var layout = new TextLayout(text, Style, new TextLayout(widestLine, Style).Width);

        Assert.Equal((3, isGap), (layout.LineCount, layout.HasGap));
    }

    [Fact]
    public void Text_wraps_only_when_it_must_and_is_cut_at_the_line_limit()
    {
        const string text = "The quick brown fox jumps over the lazy dog";
        var line = new TextLayout(text, Style);
        // Two lines of a third hold at most two thirds of the text, so the rest is cut.
        var cut = new TextLayout(text, Style, line.Width / 3, maxLines: 2);

        Assert.Equal(1, new TextLayout(text, Style, line.Width).LineCount);
        Assert.Equal((2, true), (cut.LineCount, cut.Truncated));
        // Just reaching the limit of lines cuts nothing, be it by a line feed or by wrapping.
        Assert.False(new TextLayout("Two\nlines", Style, maxLines: 2).Truncated);
        Assert.False(new TextLayout(text, Style, line.Width * 0.8f, maxLines: 2).Truncated);
        // Empty text still takes the height of one line, so a caret has a place to stand.
        Assert.Equal(new Vector2(0, line.Height), new TextLayout("", Style).Size);
    }

    [Fact]
    public void Links_and_carets_follow_a_centred_line()
    {
        var layout = new TextLayout(
            "A long first line 🏰\n[url=map]here[/url]",
            Style with
            {
                Align = TextAlign.Center,
            }
        );
        // Indices count in the plain text, where the tags are gone and the castle takes two chars.
        var index = layout.PlainText.IndexOf("ere");
        var caret = layout.CaretAt(index);

        Assert.Equal("map", layout.UrlAt(new Vector2(layout.Width / 2, caret.MidY)));
        // The second line is shorter and centred, so its left margin belongs to no link.
        Assert.Null(layout.UrlAt(new Vector2(5, caret.MidY)));
        Assert.Equal(index, layout.IndexAt(new Vector2(caret.Left, caret.MidY)));
    }

    [Fact]
    public void Drawing_again_allocates_nothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        var canvas = surface.Canvas;
        var layout = new TextLayout("a[FF0000][u]б[-] 城 قلعة 🏰", Style with { Outline = 2, Shadow = Vector2.One });
        // The first drawing may fill caches. Latin, Cyrillic, Chinese, Arabic and an emoji bring
        // several scripts into the measured second one.
        layout.Draw(canvas, Vector2.Zero);

        var before = GC.GetAllocatedBytesForCurrentThread();
        layout.Draw(canvas, Vector2.Zero, 0.5f);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
