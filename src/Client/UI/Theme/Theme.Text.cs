namespace tovo.UI;

// Each takes a term; pass text: instead for a text that is ready, or nothing for a label that code fills.
public static partial class Theme
{
    private static readonly Dictionary<Color, Color> ColorsOnDark = new()
    {
        [Palette.Ink] = Palette.Cream,
        [Palette.Faded] = Palette.Mist,
        [Palette.Oak] = Palette.BrightGold,
        [Palette.Good] = Palette.BrightGood,
        [Palette.Danger] = Palette.BrightDanger,
    };

    public static Label Title(string? term = null, string? text = null) =>
        Write(TextStyles.Title, term, text).OneLine().Shrink(0.55f);

    public static Label Heading(string? term = null, string? text = null) => Write(TextStyles.Heading, term, text);

    public static Label Body(string? term = null, string? text = null) => Write(TextStyles.Body, term, text);

    public static Label Strong(string? term = null, string? text = null) => Write(TextStyles.Strong, term, text);

    public static Label Caption(string? term = null, string? text = null) => Write(TextStyles.Caption, term, text);

    /// <summary>For text over pictures or the world, and for text whose colour code decides.</summary>
    public static Label Outlined(string? term = null, string? text = null) => Write(TextStyles.Outlined, term, text);

    /// <summary>
    /// Turns the dark text colours under a node into light ones, except on panels of their own. Dark panels do this
    /// for what they are built with; call it on rows that are added to one later.
    /// </summary>
    public static T OnDark<T>(this T target)
        where T : IHasNode
    {
        if (target.Node.Get<Label>() is { } label)
            label.Style = label.Style with
            {
                Color = ColorsOnDark.GetValueOrDefault(label.Color, label.Color),
                Red = Palette.BrightDanger,
            };
        foreach (var child in target.Node.Children.Where(child => child.Get<Background>() is not { Sprite: not null }))
            child.OnDark();
        return target;
    }

    private static Label Write(TextStyle style, string? term, string? text = null) =>
        term != null ? Ui.Term(term, style) : Ui.Label(text, style);
}
