/*
 * Hands out event windows as nodes; a caller that needs the view itself asks the node, as
 * UIShopEventPicker does with Require.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node evelsSelectWindow => Window<UIEventsListing>();
    public Node eventWindow => Window<UIGameEventWindow>();
    public Node eventAllianceMembers => Window<UIGameEventAllianceMembers>();
    public Node kvkHowItWorks => Window<UIGameEventHowItWorks>();
    public Node shopEventWindow => Window<UIShopEventWindow>();
}
