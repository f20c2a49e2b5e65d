namespace Zund.Harness;

/// <summary>What is on the screen. Things that are covered, or scrolled out of a list, count as showing.</summary>
internal static class Sight
{
    private static readonly Lazy<ILookup<string, string>> TermsByEnglishText = new(() =>
        Localization.Definitions(Localization.English).ToLookup(entry => entry.Text, entry => entry.Term)
    );

    /// <summary>From back to front.</summary>
    public static IEnumerable<Node> Nodes() =>
        Stage.Root.Subtree().Where(IsShowing).OrderBy(node => node.GetInParents<Canvas>()!.Order);

    public static IEnumerable<T> All<T>()
        where T : Component => Nodes().SelectMany(node => node.Components.OfType<T>()).Where(part => part.Enabled);

    public static IEnumerable<Label> Labels() => All<Label>().Where(label => label.Alpha > 0 && label.Text.Length > 0);

    /// <summary>The nodes with that name, text, term or sprite, the frontmost canvas first; else those whose text contains it.</summary>
    /// <remarks>In another language, an English text also stands for its translations.</remarks>
    public static List<Node> Matching(string target) =>
        Wordings(target).Select(Called).FirstOrDefault(nodes => nodes.Count > 0) ?? [];

    private static IEnumerable<string> Wordings(string target) =>
        Localization.Language == Localization.English
            ? [target]
            : [target, .. TermsByEnglishText.Value[target].Select(Localization.Get)];

    private static List<Node> Called(string target)
    {
        var exact = Nodes().Where(node => IsCalled(node, target)).ToList();
        var found =
            exact.Count > 0
                ? exact
                : Labels().Where(label => label.PlainText.Contains(target)).Select(label => label.Node);
        return [.. found.OrderByDescending(node => node.GetInParents<Canvas>()!.Order)];
    }

    public static IEnumerable<Node> Upwards(Node? node)
    {
        for (; node != null; node = node.Parent)
            yield return node;
    }

    private static bool IsCalled(Node node, string target) =>
        node.Name == target
        || (
            node.Get<Label>() is { Enabled: true } label
            && (
                label.Term == target
                || label.PlainText == target
                || (Localization.TryGet(target, out var text) && label.Text == text)
            )
        )
        || node.Components.OfType<Image>().Any(image => image.Enabled && image.SpriteName == target);

    private static bool IsShowing(Node node) =>
        node.GetInParents<Canvas>() is { Enabled: true }
        && Upwards(node).All(above => above.Get<Panel>() is not { Alpha: <= 0.001f })
        && node.Widget.ScreenMatrix.GetDeterminant() != 0;
}
