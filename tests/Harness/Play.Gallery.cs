namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Where <see cref="Picture"/> writes, without the extension; null to draw and check only.</summary>
    internal string? PictureStem { get; set; }
    internal int PictureWidth { get; set; } = 540;
    internal int PicturesTaken { get; private set; }
    internal HashSet<string> Pictured { get; } = [];

    /// <summary>A term's longest run of words between placeholders, by which to find it in any language.</summary>
    public static string Wording(string term) =>
        System
            .Text.RegularExpressions.Regex.Split(Localization.Get(term), @"\{\w+\}")
            .MaxBy(words => words.Length)!
            .Trim();

    /// <summary>In a gallery entry: takes one of several pictures, and checks it.</summary>
    public Play Picture(string name = "")
    {
        Wait(Beat);
        PicturesTaken++;
        Pictured.UnionWith(ScreenList.NamesInSight());
        if (PictureStem != null)
            Shot($"{PictureStem}{(name.Length > 0 ? "." : "")}{name}.png", PictureWidth);
        else
            Renderer.Snapshot(PictureWidth).Dispose();
        return ShouldLookRight();
    }

    /// <summary>Fails on text that overflows its box or the screen, and on a button that does nothing.</summary>
    public Play ShouldLookRight()
    {
        Watcher.ThrowOnProblems();
        List<string> faults =
        [
            .. Sight
                .Labels()
                .Where(label => label.Overflows)
                .Select(label =>
                    $"\"{label.PlainText}\" overflows its box of {label.Widget.Size:0} ({label.Node.Path})"
                ),
            .. Sight
                .Labels()
                .Where(CrossesScreenEdge)
                .Select(label => $"\"{label.PlainText}\" runs off the screen ({label.Node.Path})"),
            .. Sight
                .All<Button>()
                .Where(button => button is { Interactable: true, HasHandler: false })
                .Select(button => $"The button {button.Node.Path} has no handler"),
        ];
        return faults.Count == 0 ? this : throw new PlayException(string.Join('\n', faults));
    }

    private static bool CrossesScreenEdge(Label label)
    {
        const float tolerance = 4;
        var box = label.Widget.ScreenRect;
        return box.Overlaps(Screen.Rect)
            && (box.Size - box.Intersect(Screen.Rect).Size).Length() > tolerance
            && !Sight
                .Upwards(label.Node)
                .Any(above => above.Get<Panel>() is { Clips: true } || above.Get<Canvas>()?.Projection != null);
    }
}
