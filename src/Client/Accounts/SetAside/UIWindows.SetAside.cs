namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node faqOverlay => Window<UIFAQOverlay>();
}
