namespace tovo.UI;

/// <summary>The pages that the more menu opens inside <see cref="UIMoreWindows"/>, each built on its first use.</summary>
public sealed partial class MoreWindows(Node listing)
{
    public Node connectivity => Page<UIConnectivityOptions>();
    public Node about => Page<UIAbout>();
    public Node myAccount => Page<UIMyAccount>();
    public Node blockedUsers => Page<UIBlockedUsers>();
    public Node options => Page<UIOptions>();

    private Node Page<T>()
        where T : Component, new() =>
        listing.Children.FirstOrDefault(page => page.Get<T>() != null) ?? Node.With<T>().Hidden().In(listing).Node;
}
