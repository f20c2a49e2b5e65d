using System.Text.RegularExpressions;

namespace tovo.UI;

/// <summary>Puts pictures into a label's text: the word "$i:2" gives way to the third of the sprites.</summary>
public sealed partial class Test_ReplaceTextWithImage(Label label, params string[] spriteNames) : LayoutFollower
{
    /// <summary>Unlike a space, it keeps its width at the end of a line and is never broken.</summary>
    private const char Blank = '\u00A0';

    private readonly List<(Image Picture, int From, int To)> _pictures = [];

    /// <summary>A picture's height over the font's size.</summary>
    public float scaleFactor { get; init; } = 1;

    public void SetText(string text) => label.Text = text;

    public void AssignText() => SetText("Pay 500 $i:0 for 20,000 $i:1 today");

    public void Clear()
    {
        _pictures.Clear();
        label.Node.DestroyChildren();
    }

    public void updateNGUIText()
    {
        foreach (Match marker in Marker().Matches(label.PlainText))
        {
            var picture = Ui.Image(spriteNames.ElementAtOrDefault(int.Parse(marker.Groups[1].Value)));
            picture.Size(label.FontSize * scaleFactor).Anchor(Align.Center).In(label.Node);
            _pictures.Add((picture, marker.Index, marker.Index + marker.Length));
        }
        label.Text = Marker().Replace(label.Text, marker => new string(Blank, marker.Length));
    }

    public override void Follow()
    {
        foreach (var (picture, from, to) in _pictures)
            picture.Widget.Offset = label.BoxOf(from, to).Center - label.Widget.Rect.Center;
    }

    [GeneratedRegex(@"\$i:([0-9]{1,3})\b")]
    private static partial Regex Marker();
}
