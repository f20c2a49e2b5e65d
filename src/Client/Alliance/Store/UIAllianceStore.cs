/*
 * Fills a grid with a tile for each useful ware and keeps it in step with the player's points and
 * items. Enabling draws the points, subscribes to their changes and builds the tiles; disabling
 * destroys the tiles, so the next enabling starts with an empty grid. A finished purchase rebuilds
 * the grid through ClearView.
 */
namespace tovo.Alliances;

/// <summary>The items that a member can buy for his alliance points.</summary>
public sealed class UIAllianceStore : View
{
    private Label loyaltyPoints = null!;
    private Node grid = null!;
    private ScrollView scrollView = null!;
    /// <summary>
    /// The ids of the wares last put on show, in order, which FollowWares compares with the current
    /// ones.
    /// </summary>
    private List<string> _shown = [];

    public UIBuyUseItemOverlay buyItemOverlay => GameManager.Instance.uiScripts.uiBuyUserItemOverlay;

    private static List<Item> Wares => Game.Instance.Items.GetAllianceStoreItems().FindAll(item => item.IsOfUse);

    /// <summary>
    /// Only adds tiles, so the grid has to be empty beforehand.
    /// </summary>
    public void ShowAllianceItems(List<Item> items)
    {
        _shown = items.ConvertAll(item => item.Id);
        // Each node is named after the item's type and the grid sorts by name, so wares of one
        // kind stand together.
        foreach (var item in items)
            Node.With<UIAllianceStoreItem>(item.GetType().Name).In(grid).SetItem(item, this);
        scrollView.ScrollToStart();
    }

    public void ClearView(bool showItems)
    {
        if (!GameManager.isShuttingDown)
            grid.DestroyChildren();
        if (showItems && IsActiveAndEnabled)
            ShowAllianceItems(Wares);
    }

    public void OnRefreshAlliancePoints()
    {
        loyaltyPoints.Text = Localization.Fact(
            "AlliancePoints",
            $"[b]{Utils.FormatNumber(Game.Instance.AlliancePoints)}[/b]"
        );
        foreach (var row in grid.GetAllInChildren<UIAllianceStoreItem>())
            row.ShowWhetherAffordable();
    }

    protected override Node Build() =>
        Theme.Window(
            "AllianceStoreTitle",
            Theme.Banner("alliance_market", height: 300),
            Theme
                .Pill(Theme.Icon("alliance_points", 60), loyaltyPoints = Theme.Body().OneLine())
                .MinHeight(76)
                .Hint("AlliancePointsHint"),
            scrollView = Ui.Scroll(grid = Ui.Grid(3, Theme.SmallGap).SortByName()).WithScrollBar()
        );

    protected override void OnEnabled()
    {
        // A buy overlay still open from before is closed first.
        if (buyItemOverlay.Node.Active)
            buyItemOverlay.ToggleOverlay();
        OnRefreshAlliancePoints();
        WhileEnabled(GameManager.UpdateAlliancePoints.Subscribe(OnRefreshAlliancePoints));
        ShowAllianceItems(Wares);
        KeepUpToDate(FollowWares);
    }

    protected override void OnDisabled() => ClearView(showItems: false);

    /// <summary>One that the player has got elsewhere may be of no more use.</summary>
    private void FollowWares()
    {
        // Compares ids and their order, so the grid is rebuilt only when the list itself differs.
        if (!Wares.Select(item => item.Id).SequenceEqual(_shown))
            ClearView(showItems: true);
    }
}
