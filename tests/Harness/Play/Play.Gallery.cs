namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Where <see cref="Picture"/> writes, without the extension; null to check only.</summary>
    internal string? PictureStem { get; set; }

    /// <summary>0 to draw nothing.</summary>
    internal int PictureWidth { get; set; } = 540;

    /// <summary>Set to collect what is wrong with the pictures, rather than fail at the first.</summary>
    internal List<string>? PictureFaults { get; set; }
    internal int PicturesTaken { get; private set; }
    internal HashSet<string> Pictured { get; } = [];

    /// <summary>Plays on in a window of that size, with the pictures as large as it.</summary>
    internal void TakeShape(int width, int height)
    {
        Resize(width, height);
        if (PictureWidth > 0)
            PictureWidth = (int)MathF.Round(Screen.PageWidth * width / Screen.Width);
    }

    /// <summary>A term's longest run of words between placeholders, by which to find it in any language.</summary>
    public static string Wording(string term) =>
        System
            .Text.RegularExpressions.Regex.Split(Localization.Get(term), @"\{\w+\}")
            .MaxBy(words => words.Length)!
            .Trim();

    /// <summary>In a gallery entry: takes one of several pictures, and checks it.</summary>
    public Play Picture(string name = "")
    {
        if (!Pointer.IsDown)
            MoveAway();
        Wait(Beat);
        PicturesTaken++;
        Pictured.UnionWith(ScreenList.NamesInSight());
        if (PictureStem != null && PictureWidth > 0)
            Shot($"{PictureStem}{(name.Length > 0 ? "." : "")}{name}.png", PictureWidth);
        else if (PictureWidth > 0)
            Renderer.Snapshot(PictureWidth).Dispose();
        Watcher.ThrowOnProblems();
        var faults = Looks.Faults().Concat(Looks.Blemishes());
        if (PictureFaults == null)
            return FailOn(faults);
        PictureFaults.AddRange(faults.Select(fault => $"{name}: {fault}".TrimStart(':', ' ')));
        return this;
    }

    /// <summary>Fails on text that overflows its box or the screen, and on a button that does nothing.</summary>
    public Play ShouldLookRight()
    {
        Watcher.ThrowOnProblems();
        return FailOn(Looks.Faults());
    }

    private Play FailOn(IEnumerable<string> faults) =>
        string.Join('\n', faults.Distinct()) is { Length: > 0 } all ? throw new PlayException(all) : this;
}
