namespace tovo.Core;

// What nothing calls now.
public static partial class Utils
{
    public static int CountActiveChild(Node t) => t.Children.Count(child => child.Active);

    /// <summary>Ties a box's left and right edges to another's, at those distances.</summary>
    public static void StretchWidget(Node item, Node parentTransform, int leftAbsolute, int rightAbsolute)
    {
        var anchors = item.GetOrAdd<EdgeAnchors>();
        (anchors.Left, anchors.Right) = (new(parentTransform, 0, leftAbsolute), new(parentTransform, 1, rightAbsolute));
        anchors.Follow();
    }

    /// <summary>The first node of that name, the parent itself and inactive ones included.</summary>
    public static Node? GetTransform(string tfName, Node parent) =>
        parent.Subtree(includeInactive: true).FirstOrDefault(node => node.Name == tfName);

    public static string FormatTimeFriendlyShort(float timeInSeconds)
    {
        var (amount, term, letter) = RoundUp(timeInSeconds);
        return Localization.Info.HasUnitLetters ? $"{amount} {letter}" : FormatQuantity(amount, term);
    }

    public static string FormatTimeIndicator(float timeInSeconds) => RoundUp(timeInSeconds).Amount.ToString();

    public static bool IsInteger(float number) => MathF.Truncate(number) == number;

    /// <summary>Labels shape and order right-to-left text themselves, so no reordering is needed here.</summary>
    public static string GetRTLFixedReplaceString(string origStr, string insertToken, string strToInsert) =>
        origStr.Replace(insertToken, strToInsert);

    public static Color HexToColor(string hex) => hex[..6].ToColor();
}
