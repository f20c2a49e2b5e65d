namespace tovo.UI;

// What nothing calls now.
public sealed partial class MoreWindows
{
    public Node support => Page<UISupport>();
}
