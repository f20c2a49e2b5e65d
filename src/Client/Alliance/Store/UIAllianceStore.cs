namespace tovo.Alliances;

/// <summary>The items that a member can buy for his alliance points.</summary>
public sealed class UIAllianceStore : View
{
    private Label loyaltyPoints = null!;
    private Node grid = null!;
    private ScrollView scrollView = null!;

    public UIBuyUseItemOverlay buyItemOverlay => GameManager.Instance.uiScripts.uiBuyUserItemOverlay;

    public void ShowAllianceItems(List<Item> items)
    {
        foreach (var item in items.Where(item => item.IsOfUse))
            Node.With<UIAllianceStoreItem>(item.GetType().Name).In(grid).SetItem(item, this);
        scrollView.ScrollToStart();
    }

    public void ClearView(bool showItems)
    {
        if (!GameManager.isShuttingDown)
            grid.DestroyChildren();
        if (showItems && IsActiveAndEnabled)
            ShowAllianceItems(Game.Instance.Items.GetAllianceStoreItems());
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
        if (buyItemOverlay.Node.Active)
            buyItemOverlay.ToggleOverlay();
        OnRefreshAlliancePoints();
        WhileEnabled(GameManager.UpdateAlliancePoints.Subscribe(OnRefreshAlliancePoints));
        ShowAllianceItems(Game.Instance.Items.GetAllianceStoreItems());
    }

    protected override void OnDisabled() => ClearView(showItems: false);
}
