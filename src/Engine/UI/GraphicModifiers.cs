namespace Zund.Engine;

/// <summary>Chainable settings of labels and images.</summary>
public static class GraphicModifiers
{
    /// <summary>A label's colour, or an image's tint.</summary>
    public static T Tint<T>(this T target, Color color)
        where T : Graphic => target.Do(it => it.Color = color);

    public static T Term<T>(this T target, string term)
        where T : Label => target.Do(it => it.Term = term);

    public static T FontSize<T>(this T target, float size)
        where T : Label => target.Do(it => it.FontSize = size);

    public static T Bold<T>(this T target)
        where T : Label => target.Do(it => it.Style = it.Style with { Bold = true });

    public static T Outline<T>(this T target, float width, Color color)
        where T : Label => target.Do(it => it.Style = it.Style with { Outline = width, OutlineColor = color });

    /// <summary>Prints tags as they stand: for anything a player wrote.</summary>
    public static T Plain<T>(this T target)
        where T : Label => target.Do(it => it.Style = it.Style with { Markup = false });

    /// <summary>Where the text sits in its box.</summary>
    public static T TextAlign<T>(this T target, Align align)
        where T : Label => target.Do(it => it.TextAlignment = align);

    public static T Centered<T>(this T target)
        where T : Label => target.TextAlign(Align.Center);

    /// <summary>Shrinks rather than wraps.</summary>
    public static T OneLine<T>(this T target)
        where T : Label => target.Do(it => it.MaxLines = 1);

    /// <summary>Wraps into lines of about equal length.</summary>
    public static T Balanced<T>(this T target)
        where T : Label => target.Do(it => it.IsBalanced = true);

    /// <summary>How far the text may shrink to fit its box.</summary>
    public static T Shrink<T>(this T target, float minScale)
        where T : Label => target.Do(it => it.MinScale = minScale);

    /// <summary>Ends in "…" after that many lines.</summary>
    public static T Ellipsis<T>(this T target, int lines = 1)
        where T : Label => target.Do(it => (it.MaxLines, it.MinScale, it.Ellipsis) = (lines, 1, true));

    /// <summary>Takes the whole box, whatever its proportions.</summary>
    public static T Stretched<T>(this T target)
        where T : Image => target.Do(it => it.Mode = ImageMode.Stretch);

    /// <summary>Covers the box and keeps its proportions.</summary>
    public static T Cropped<T>(this T target)
        where T : Image => target.Do(it => it.Mode = ImageMode.Crop);

    /// <summary>Shows a part only: for bars and dials.</summary>
    public static T Filled<T>(this T target, float amount, FillDirection direction = FillDirection.Rightwards)
        where T : Image => target.Do(it => (it.FillAmount, it.FillDirection) = (amount, direction));
}
