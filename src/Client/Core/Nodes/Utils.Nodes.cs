namespace tovo.Core;

public static partial class Utils
{
    public static int CountActiveChild(Node t) => t.Children.Count(child => child.Active);

    /// <summary>The first node of that name, the parent itself and inactive ones included.</summary>
    public static Node? GetTransform(string tfName, Node parent) =>
        parent.Subtree(includeInactive: true).FirstOrDefault(node => node.Name == tfName);

    /// <summary>Ties a box's left and right edges to another's, at those distances.</summary>
    public static void StretchWidget(Node item, Node parentTransform, int leftAbsolute, int rightAbsolute)
    {
        var anchors = item.GetOrAdd<EdgeAnchors>();
        (anchors.Left, anchors.Right) = (new(parentTransform, 0, leftAbsolute), new(parentTransform, 1, rightAbsolute));
        anchors.Follow();
    }

    public static void ClearChildren(Node parentTransform)
    {
        if (!GameManager.isShuttingDown)
            parentTransform.DestroyChildren();
    }

    public static void OpenUrl(string url) => PhoneServices.Current.Browser.OpenUrl(url);
}
