/*
 * Exposes two rally windows, each requested from Window on every read.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIRally uiRally => Window<UIRally>();
    public UIRallyMembersInformationOverlay rallyMembersInformationOverlay =>
        Window<UIRallyMembersInformationOverlay>();
}
