/*
 * Shows a list of alliances with a search bar above it. Opening the tab empties the list,
 * subscribes to answers and then sends a request without a search key. UISearchAlliance takes the
 * same path with ClearList and its own request, so every answer, searched or not, arrives in
 * InitList. Spinner and empty notice lie over the list in one stack, and the methods here switch
 * them so that they do not show together.
 */
namespace tovo.Alliances;

/// <summary>The alliances that take in members, or those that a search has found.</summary>
public sealed class UIJoinAllianceTab : View
{
    private List<Alliance> _alliances = [];
    private RecyclingList grid = null!;
    private ScrollView scrollView = null!;
    private Node preloader = null!;
    private Node noResultsLabel = null!;

    public void InitList(List<Alliance> list)
    {
        Fill(list);
        preloader.SetActive(false);
        noResultsLabel.SetActive(false);
        if (list.Count == 0)
            ShowNoResults();
    }

    public void ClearList()
    {
        Fill([]);
        ShowLoader();
    }

    public void ShowLoader()
    {
        preloader.SetActive(true);
        noResultsLabel.SetActive(false);
    }

    public void ShowNoResults()
    {
        preloader.SetActive(false);
        noResultsLabel.SetActive(true);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("alliance_camp", Theme.Strong("JoinAllianceBanner"), 300).ReachTo(0),
            new Node("Search").Add(new UISearchAlliance(this)),
            Ui.Stack(
                    scrollView = Theme.List(
                        out grid,
                        UIJoinAllianceItem.Height,
                        () => Node.With<UIJoinAllianceItem>(),
                        (row, index) => row.SetAlliance(_alliances[index])
                    ),
                    preloader = Theme.Spinner(),
                    noResultsLabel = Theme.Empty("AllianceNoResults", "icon_search")
                )
                .Grow()
        );

    protected override void OnEnabled()
    {
        ClearList();
        // Subscribing comes before the request, so that even an immediate answer is heard.
        WhileEnabled(GameManager.UpdateJoinAlliances.Subscribe(InitList));
        GameManager.Instance.GetJoinAlliances();
    }

    protected override void OnDisabled() => grid.Clear();

    private void Fill(List<Alliance> alliances)
    {
        // The list is swapped before the count, because rows look up _alliances by index. Going
        // from 2 entries to 10 the other way round, row 5 could be sought in the old list.
        _alliances = alliances;
        grid.Count = alliances.Count;
        scrollView.ScrollToStart();
    }
}
