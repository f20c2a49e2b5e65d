/*
 * Turns marked-up label text into a list of runs, each a stretch of text with one look. Parse
 * finds tag candidates by regex and feeds a Reader in text order: the text before a tag, then the
 * tag itself. Reader.Apply changes the current look, or refuses the tag, which Parse then appends
 * as ordinary text. Strip and StripBracketCodes are built on Parse, so they agree with it on what
 * counts as a tag.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Zund.Engine;

/// <summary>
/// Reads both label markups: [RRGGBB] [RRGGBBAA] [-] [b] [i] [u] [c] [url=…], and &lt;b&gt; &lt;i&gt; &lt;u&gt;
/// &lt;color=…&gt; &lt;#RRGGBB&gt; &lt;size=…&gt;. Tags need not be closed, and anything else in brackets is text.
/// </summary>
public static partial class Markup
{
    /// <summary>
    /// Put behind an opening bracket, it keeps a tag from being recognised: "[b]" still matches the
    /// regex, but its body is now the joiner and "b", which Apply refuses. Append then removes the
    /// joiner, so "[b]" is what prints.
    /// </summary>
    private const char WordJoiner = '\u2060';

    public static IReadOnlyList<TextRun> Parse(string text)
    {
        // Text with a joiner takes the long way even without brackets, since Append has to remove
        // it. Empty text does too, and gives an empty list.
        if (text.Length > 0 && !text.AsSpan().ContainsAny('[', '<', WordJoiner))
            return [new TextRun(text)];
        var reader = new Reader();
        var position = 0;
        foreach (Match tag in Tag().Matches(text))
        {
            reader.Append(text[position..tag.Index]);
            if (!reader.Apply(tag.Value))
                reader.Append(tag.Value);
            position = tag.Index + tag.Length;
        }
        reader.Append(text[position..]);
        return reader.Finish();
    }

    /// <summary>The text as it reads on screen.</summary>
    public static string Strip(string text) => string.Concat(Parse(text).Select(run => run.Text));

    /// <summary>Takes out the codes in square brackets, and leaves those in angle brackets as text.</summary>
    public static string StripBracketCodes(string text) => Strip(text.Replace("<", $"<{WordJoiner}"));

    /// <summary>Makes a player's text safe to put inside marked-up text: its tags print as they stand.</summary>
    public static string Escape(string text) => text.Replace("[", $"[{WordJoiner}").Replace("<", $"<{WordJoiner}");

    /// <summary>
    /// A candidate holds no further bracket, so in "[[b]" the first one stays text and "[b]" is the
    /// tag.
    /// </summary>
    [GeneratedRegex(@"\[[^\[\]]+\]|<[^<>\[\]]+>")]
    private static partial Regex Tag();

    private static Color? HexColor(string digits)
    {
        if (
            digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var value)
        )
            return null;
        // Eight digits carry alpha in the last two: FF000080 gives the colour FF0000 and 128 /
        // 255, about 0.5.
        return digits.Length == 6 ? Color.Hex(value) : Color.Hex(value >> 8, (value & 0xFF) / 255f);
    }

    private static Color? NamedColor(string name) =>
        name switch
        {
            ['#', .. var digits] => HexColor(digits),
            "white" => Color.White,
            "black" => Color.Black,
            "grey" or "gray" => Color.Grey,
            "red" => Color.Red,
            "green" => Color.Hex(0x2E9E2E),
            "blue" => Color.Hex(0x2F6FE0),
            "yellow" => Color.Hex(0xFFEB04),
            "orange" => Color.Hex(0xFFA500),
            _ => null,
        };

    private sealed class Reader
    {
        private readonly List<TextRun> _runs = [];
        /// <summary>
        /// Only colours nest. The other properties are plain values, so one closing tag ends them
        /// however often they were opened.
        /// </summary>
        private readonly Stack<Color> _colors = [];
        private readonly StringBuilder _pending = new();
        private TextRun _pendingLook = new("");
        private TextRun _look = new("");

        public void Append(string text)
        {
            if (text.Length == 0)
                return;
            // Compares looks only when text arrives, so tags that cancel out split nothing:
            // "a[b][/b]c" becomes the single run "ac".
            if (_look != _pendingLook)
                Flush();
            _pending.Append(text.Replace(WordJoiner.ToString(), ""));
        }

        public bool Apply(string tag)
        {
            var body = tag[1..^1];
            // The order of the arms matters. The general '[' arm takes whatever square tag is left
            // as a hex colour, so the arms below it see angle tags only, and "[size=20]" prints as
            // text. Sizes run from 1 to 255; others are refused.
            TextRun? look = (tag[0], body) switch
            {
                (_, "b" or "/b") => _look with { Bold = body == "b" },
                (_, "i" or "/i") => _look with { Italic = body == "i" },
                (_, "u" or "/u") => _look with { Underline = body == "u" },
                // Colour tags never blend with the label's own colour here, which is all that [c] asks for.
                ('[', "c" or "/c") => _look,
                ('[', "-") or ('<', "/color") => PopColor(),
                ('[', "/url") => _look with { Url = null },
                ('[', ['u', 'r', 'l', '=', .. var url]) => _look with { Url = url },
                ('[', _) => PushColor(HexColor(body)),
                (_, ['#', ..]) => PushColor(NamedColor(body)),
                (_, "/size") => _look with { Size = null },
                _ when body.StartsWith("color=", StringComparison.Ordinal) => PushColor(
                    NamedColor(body["color=".Length..].Trim('"'))
                ),
                _ when body.StartsWith("size=", StringComparison.Ordinal)
                        && byte.TryParse(body["size=".Length..], out var size)
                        && size > 0 => _look with
                {
                    Size = size,
                },
                _ => null,
            };
            _look = look ?? _look;
            return look != null;
        }

        public List<TextRun> Finish()
        {
            Flush();
            return _runs;
        }

        /// <summary>
        /// An unreadable colour leaves the stack alone, so the refused tag needs no closing one.
        /// </summary>
        private TextRun? PushColor(Color? color)
        {
            if (color == null)
                return null;
            _colors.Push(color.Value);
            return _look with { Color = color };
        }

        /// <summary>
        /// Goes back to the enclosing colour: after red and then blue, one pop gives red and the
        /// next null. A surplus closing tag is harmless and still consumed.
        /// </summary>
        private TextRun PopColor()
        {
            _colors.TryPop(out _);
            return _look with { Color = _colors.TryPeek(out var outer) ? outer : null };
        }

        /// <summary>
        /// Pending text belongs to the look it was begun with, so the run is added before the new
        /// look is taken over.
        /// </summary>
        private void Flush()
        {
            if (_pending.Length > 0)
                _runs.Add(_pendingLook with { Text = _pending.ToString() });
            _pending.Clear();
            _pendingLook = _look;
        }
    }
}
