/*
 * Joins the map's search button to its popup. The button's two events lead to ShowSearch, which
 * swaps the bottom panels and the kingdom view's top menu for the popup and back. Search must run
 * before SearchPopup is first read, because the popup takes the button in its constructor.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public UISearchMapButton SearchButton { get; private set; } = null!;

    public UISearchMapPopup SearchPopup =>
        field ??= Node.AddChild(new Node("Search Popup") { Active = false }.Add(new UISearchMapPopup(SearchButton)));

    private Node Search()
    {
        var button = Theme.HudButton("icon_search", null, () => SearchButton.OnTap(), Tone.Blue).Named("Search");
        SearchButton = button.Node.Add<UISearchMapButton>();
        SearchButton.showSearchMapPopup += () => ShowSearch(true);
        SearchButton.showBottomBarPopup += () => ShowSearch(false);
        return button;
    }

    /// <summary>The popup takes the place of all that lies along the bottom.</summary>
    private void ShowSearch(bool shown)
    {
        // Input is switched along with alpha, as a panel that is merely transparent could still
        // catch taps.
        foreach (var panel in _bottomCanvasGroup.Append(Manager.uiScripts.uiKingdomViewTopMenu.Node.GetOrAdd<Panel>()))
            (panel.Alpha, panel.BlocksInput) = (shown ? 0 : 1, !shown);
        if (shown)
            SearchPopup.Show();
        else
            SearchPopup.Hide();
    }
}
