/*
 * Shows which items can meet a need, such as a building's scrolls, a boost or VIP points. Each
 * Show method picks a handler and a row type for store items and passes them to Open, which resets
 * the labels, lets the handler store the need and refreshes. The refresh asks the handler for its
 * list and status text, then draws the rows. The handler stays in a field, so later changes to the
 * player's items or VIP state update the same need.
 */
namespace tovo.Items;

/// <summary>Lists the items that meet one need. A handler for each kind of need supplies the list and the texts.</summary>
public sealed partial class UIShowItems : UIScrollableUIItemsList
{
    private Label windowTitle = null!;
    private Label totalItems = null!;
    private Label smallDescriptionLabel = null!;
    private Image _picture = null!;
    private Node progressBarParent = null!;
    private ProgressBar progressBar = null!;
    private Label leftLabel = null!;
    private UIShowItemsHandler? showItemsHandler;

    public void ShowSpecialItems(uint itemsNeeded, Item item) =>
        Open(new UIShowItemsHandlerSpecial(totalItems), windowTitle, UIItem.BuyRow, itemsNeeded, item);

    public void ShowBoostItems(string boostTitle) =>
        Open(new UIShowItemsHandlerBoosters(totalItems), windowTitle, UIItem.BuyAndUseRow, tag: boostTitle);

    public void ShowArenaBoostItems(string boostTitle) =>
        Open(new UIShowItemsHandlerArenaBoosters(totalItems), windowTitle, UIItem.BuyAndUseRow, tag: boostTitle);

    /// <summary>
    /// For "vipPoints" the description goes under the progress bar and the heading is hidden; other
    /// VIP items use the heading and have no bar.
    /// </summary>
    public void ShowVipItems(string vipItemTitle)
    {
        var showsPoints = vipItemTitle == "vipPoints";
        Open(
            new UIShowItemsHandlerVipItems(showsPoints ? smallDescriptionLabel : totalItems),
            windowTitle,
            UIItem.BuyAndUseRow,
            tag: vipItemTitle
        );
        // Must follow Open, which shows the heading and hides the bar whichever need is opened.
        totalItems.SetActive(!showsPoints);
        progressBarParent.SetActive(showsPoints);
        UpdateProgressBar();
    }

    /// <summary>
    /// The two labels swap roles here: the handler writes its status to the window title, while the
    /// item's own title goes to the heading.
    /// </summary>
    public void ShowRefreshQuestsItems(uint itemsNeeded, Item? item) =>
        Open(new UIShowItemsHandlerRefreshQuestsItems(windowTitle), totalItems, UIItem.BuyAndUseRow, itemsNeeded, item);

    /// <summary>
    /// A total of 0 means there is nothing left to reach and fills the bar; 50 of 200 gives 0.25.
    /// The cast to float comes before the division, which would otherwise drop the fraction.
    /// </summary>
    public void UpdateProgressBar(string labelLeft, string labelRight, uint current, uint total) =>
        (leftLabel.Text, progressBar.Text, progressBar.Value) = (
            labelLeft,
            labelRight,
            total == 0 ? 1 : (float)current / total
        );

    /// <summary>
    /// Does nothing before the first Open, or when the handler keeps the base class's empty method.
    /// </summary>
    public void UpdateProgressBar() => showItemsHandler?.ExecuteOnUpdateProgressBar();

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(RefreshView));
        WhileEnabled(Game.Instance.VipState.Subscribe(_ => UpdateProgressBar()));
        RefreshView();
    }

    /// <summary>
    /// The list is fetched anew on each refresh, so counts are current, and rows run from the
    /// smallest quantity up. The picture prefers the needed item, then the first item in the
    /// handler's own order, not the sorted one, then the bag icon.
    /// </summary>
    protected override IEnumerator IRefreshView()
    {
        // The window can be enabled before a need has been chosen.
        if (showItemsHandler is not { } handler)
            yield break;
        handler.GetItems();
        handler.UpdateItemsStatus();
        DisplayContent(handler.WindowData.DisplayItems.OrderBy(item => item.Quantity));
        _picture.SpriteName =
            (handler.WindowData.CurrentItem ?? handler.WindowData.DisplayItems.FirstOrDefault())?.GetIconSpriteName()
            ?? "icon_bag";
    }

    /// <summary>
    /// The handler must be set and have stored the need before RefreshView, because GetItems reads
    /// the item and tag from it.
    /// </summary>
    private void Open(
        UIShowItemsHandler handler,
        Label title,
        Func<UIItem> storeRow,
        uint itemsNeeded = 0,
        Item? item = null,
        string tag = ""
    )
    {
        (showItemsHandler, storeItemPrefab) = (handler, storeRow);
        // Undoes what an earlier need left behind: VIP points hide this label and the scroll
        // handler recolours it.
        totalItems.Hidden(false).Color = Palette.BrightGold;
        progressBarParent.SetActive(false);
        title.Text = handler.InitAndGetTitle(itemsNeeded, item, tag);
        ClearWindow();
        RefreshView();
        UIWindow.Show(Node);
    }
}
