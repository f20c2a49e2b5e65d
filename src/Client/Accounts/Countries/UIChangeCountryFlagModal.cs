/*
 * Shows every available flag in a scrolling grid of three columns. Open records whom the choice is
 * for and then shows the modal; enabling it rebuilds the list, and a tapped tile reads that record
 * to address its request.
 */
namespace tovo.Accounts;

/// <summary>The choice of flags for the lord's page and for the alliance.</summary>
public sealed class UIChangeCountryFlagModal : View
{
    private List<CountryFlags.Choice> _choices = [];
    private ScrollView scrollView = null!;
    private RecyclingList grid = null!;

    public static bool isAllianceCountryFlagSelector { get; private set; }

    public static void Open(bool forAlliance)
    {
        // Must be set before the modal shows, because the tiles carry only a flag's code and not
        // its purpose.
        isAllianceCountryFlagSelector = forAlliance;
        UIModal.Instance.HideExistingAndShow(GameManager.Instance.uiComponentsSpecific.changeCountryFlag);
    }

    public void PopulateCountryList()
    {
        // The choices are replaced before the count, since the grid fills its tiles by index from
        // this list.
        _choices = CountryFlags.Choices();
        grid.Count = _choices.Count;
        scrollView.Opacity(0).Node.Fade(1, 0.3f);
    }

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ChangeFlagTitle"),
            () => UIModal.Instance.Hide(Node),
            Theme.Banner("banner_flags", height: 220),
            scrollView = Theme
                .List(
                    out grid,
                    FlagTile.Height,
                    () => Node.With<UICountryFlagSelection>(),
                    (tile, index) => tile.Set(_choices[index]),
                    columns: 3
                )
                .Height(1160)
        );

    protected override void OnEnabled() => PopulateCountryList();
}
