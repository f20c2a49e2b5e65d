/*
 * Lays out the search popup: a sideways row with one element for each entry of Kinds, the level
 * bubble that holds the search button, and a notice for when nothing is found. OnAttached builds
 * these and hooks up showing and hiding, and Element connects each tap to ShowSlider.
 */
namespace tovo.UI;

public sealed partial class UISearchMapPopup
{
    /// <summary>
    /// The order here is the order in the row. Each kind also forms the key of its description, as
    /// in "SearchMapDescriptionFood".
    /// </summary>
    private static readonly (MapResourceType Kind, string Term, string Picture)[] Kinds =
    [
        (MapResourceType.Monster, "Monster", "ogre_monster"),
        (MapResourceType.Food, "FoodResource", "wm_farm"),
        (MapResourceType.Wood, "WoodResource", "wm_oil"),
        (MapResourceType.Stone, "StoneResource", "wm_cement"),
        (MapResourceType.Iron, "IronResource", "wm_steel"),
        (MapResourceType.Silver, "SilverResource", "wm_house"),
        (MapResourceType.GoldKvK, "Gold", "Gold Mine"),
        (MapResourceType.MonsterFort, "SearchMapFort", "BanditsOutpost"),
    ];

    protected override void OnAttached()
    {
        var elements = Ui.ScrollSideways(Ui.Row(6).With(Kinds.Select(Element)));
        searchMapButton = Theme.Button("SearchMapGo", OnClickedSearch);
        // The bubble takes the scroll view and the button in its constructor, so both are made
        // first. Its node starts inactive until a kind is chosen.
        slider = new Node("Level") { Active = false }.Add(new UISearchMapSliderPopup(elements, searchMapButton));
        searchNotFound = Theme
            .Tooltip(Theme.IconAmount(Theme.Icon("error_icon", 52), Theme.Strong("SearchMapNotFound")))
            .Align(Align.Center)
            .Hidden();
        Node.With(
            Ui.Column(
                    28,
                    searchNotFound,
                    slider,
                    Theme.Oak(Ui.Row(Theme.SmallGap, elements.Height(150).Grow(), Theme.CloseButton(ClosePopup)))
                )
                .Width(Screen.PageWidth - 24)
                .Anchor(Align.BottomLeft, 12, 48)
        );
        onEnabledState = ShowHideState.Hidden;
        // OnOpen runs at each showing and picks the element that is highlighted.
        onShow += OnOpen;
        onHide += () => SetActive(false);
    }

    private Node Element((MapResourceType Kind, string Term, string Picture) look)
    {
        var element = new Node($"{look.Kind}").Add(new UISearchMapElement(look.Kind, look.Term, look.Picture));
        element.OnClick += ShowSlider;
        return element.Node;
    }
}
