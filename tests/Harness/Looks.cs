/*
 * Checks the laid-out labels and buttons by geometry, colour and text, and returns each finding as
 * a sentence with the node's path. Faults and Blemishes each hand Describe a function that names a
 * label's first fault or gives null, so a label yields at most one line per call. The helpers
 * below them walk up a label's parents to find its canvas, clipping panel, container or
 * background.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Zund.Harness;

/// <summary>What is wrong with the screen, found from its layout alone.</summary>
internal static partial class Looks
{
    /// <summary>In units of 1080: a caption at its smallest, and ten pixels in a window of half that width.</summary>
    private const float SmallestText = 19.5f;
    private const float Tolerance = 4;

    /// <summary>Texts with no common parent within so many levels may lie on different layers.</summary>
    private const int Neighbourhood = 4;

    /// <summary>What must not happen whatever the players have written.</summary>
    public static IEnumerable<string> Faults() =>
        Describe(label =>
                label.Overflows ? $"overflows its box of {label.Widget.Size:0}"
                : CrossesScreenEdge(label) ? "runs off the screen"
                : null
            )
            .Concat(
                from button in Sight.All<Button>()
                where button is { Interactable: true, HasHandler: false }
                select $"The button {button.Node.Path} has no handler"
            );

    /// <summary>What must not happen to the game's own texts, in any language.</summary>
    public static IEnumerable<string> Blemishes()
    {
        // Collected at once, while the result is lazy, so enumerate it before the layout changes.
        // Skipping up to and past the label itself tests each pair once; a rotated label is not in
        // this list, so its own search finds nothing.
        var upright = Sight.Labels().Where(label => IsFlat(label) && label.Widget.ScreenMatrix.M12 == 0).ToList();
        return Describe(label =>
            label.PlainText.EnumerateRunes().Any(IsUndrawable) ? "has a letter that no font draws"
            : label is { IsCutShort: true, Style.Markup: true } ? "is cut short"
            : label.Style.Markup && Placeholder().IsMatch(label.PlainText) ? "has a placeholder that nothing fills"
            : !IsFlat(label) ? null
            : label.FitScale < 1 && PrintedSize(label) < SmallestText ? $"shrinks to size {PrintedSize(label):0}"
            : IsDarkOnDark(label) ? "is as dark as what it stands on"
            : Outgrown(label) is { } box ? $"sticks out of {box.Name}"
            : upright.SkipWhile(other => other != label).Skip(1).FirstOrDefault(other => Collide(label, other))
                is { } hit
                ? $"runs into \"{hit.PlainText}\""
            : null
        );
    }

    private static IEnumerable<string> Describe(Func<Label, string?> faultOf) =>
        from label in Sight.Labels()
        let fault = faultOf(label)
        where fault != null
        select $"\"{label.PlainText}\" {fault} ({label.Node.Path})";

    /// <summary>
    /// Spaces, control characters and combining marks pass unasked. Going by runes keeps a
    /// surrogate pair one letter.
    /// </summary>
    private static bool IsUndrawable(Rune letter) =>
        (Rune.IsLetterOrDigit(letter) || Rune.IsPunctuation(letter) || Rune.IsSymbol(letter))
        && !Fonts.CanDraw(letter.Value);

    /// <summary>
    /// A parent without a canvas and a canvas without a projection both give null, so only a
    /// projected canvas above makes this false.
    /// </summary>
    private static bool IsFlat(Label label) =>
        Sight.Upwards(label.Node).All(above => above.Get<Canvas>()?.Projection == null);

    private static Node? ClipOf(Label label) =>
        Sight.Upwards(label.Node).FirstOrDefault(above => above.Get<Panel>() is { Clips: true });

    /// <summary>
    /// Scales the font from canvas units to screen units: size 30 shrunk by 0.5 on a canvas as wide
    /// as the screen gives 15, which is below SmallestText. Needs a canvas above the label.
    /// </summary>
    private static float PrintedSize(Label label) =>
        label.FontSize * label.FitScale * Screen.Size.X / label.Node.GetInParents<Canvas>()!.Node.Widget.Width;

    private static bool CrossesScreenEdge(Label label)
    {
        // A box wholly outside the screen does not count. The lost width and height are taken
        // together: 3 off each gives about 4.2, which is over the tolerance.
        var box = label.Widget.ScreenRect;
        return box.Overlaps(Screen.Rect)
            && (box.Size - box.Intersect(Screen.Rect).Size).Length() > Tolerance
            && IsFlat(label)
            && label.Node.GetInParents<MapElementUIHelper>() == null
            && ClipOf(label) == null;
    }

    /// <summary>The container that is narrower than the text in it. What floats or scrolls sideways may stick out.</summary>
    private static Node? Outgrown(Label label)
    {
        var text = Printed(label);
        // The climb ends at an anchored node, a canvas or a sideways ScrollView, and only parents
        // with a Line are measured, by width alone. A box from 100 to 300 with text from 98 to 306
        // is outgrown by 6.
        return Sight
            .Upwards(label.Node)
            .TakeWhile(node => !node.Widget.IsAnchored && node.Get<Canvas>() == null)
            .Select(node => node.Parent!)
            .TakeWhile(parent => parent.Get<ScrollView>() is not { Horizontal: true })
            .FirstOrDefault(parent =>
                parent.Get<Line>()?.Node.Widget.ScreenRect is { } box
                && Math.Max(box.Min.X - text.Min.X, text.Max.X - box.Max.X) > Tolerance
            );
    }

    private static bool Collide(Label one, Label other)
    {
        var (first, second) = (Printed(one), Printed(other));
        // Texts of sizes 30 and 24 must share more than 4 in width and 12 in height, so lines that
        // merely touch pass. They must also have a near common parent below the canvas, and the
        // same clipping panel, since what one panel cuts off may lie under another text.
        return first.Overlaps(second)
            && first.Intersect(second).Size is var shared
            && shared.X > Tolerance
            && shared.Y > Math.Min(PrintedSize(one), PrintedSize(other)) / 2
            && Sight
                .Upwards(one.Node)
                .Take(Neighbourhood + 1)
                .Intersect(Sight.Upwards(other.Node).Take(Neighbourhood + 1))
                .FirstOrDefault()
                is { } common
            && common.GetInParents<Canvas>() is { } canvas
            && canvas.Node != common
            && ClipOf(one) == ClipOf(other);
    }

    /// <summary>Text that was added to a dark panel without <c>OnDark</c>.</summary>
    private static bool IsDarkOnDark(Label label) =>
        label is { Style.Outline: 0, Color: { R: < 0.6f, Brightness: < 0.45f } }
        && Sight.Upwards(label.Node).Select(node => node.Get<Background>()).FirstOrDefault(ground => ground != null)
            is { } ground
        && (
            ground.Sprite is { } frame
                ? DarkFrames().IsMatch(frame.Name)
                : ground.Color is { A: > 0.4f, Brightness: < 0.35f }
        );

    /// <summary>
    /// Matches the whole name: "frame_slate" and "frame_x_dark" are dark, "frame_slate_light" is
    /// not.
    /// </summary>
    [GeneratedRegex("^(frame_(slate|oak|tooltip|pill|header|footer|band)|frame_.*_dark)$")]
    private static partial Regex DarkFrames();

    /// <summary>
    /// Two opposite corners bound the text only while it is not rotated, which holds for the labels
    /// that reach Collide.
    /// </summary>
    private static Rect Printed(Label label) =>
        Rect.FromCorners(
            Vector2.Transform(label.TextRect.Min, label.Widget.ScreenMatrix),
            Vector2.Transform(label.TextRect.Max, label.Widget.ScreenMatrix)
        );

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();
}
