/*
 * Shows the running building timers, the idle builders and a way to get a second builder. Refresh
 * is the centre: it is run on show, and again whenever a row reports its end through
 * OnFinishTimer. It adds missing timer rows, then works out the hire card, then the activation
 * row, which may hide the hire card again. displayedTimers mirrors the rows in _content, and
 * OnHide clears both together.
 */
namespace tovo.Construction;

/// <summary>What the builders are doing, and the offer of a second one.</summary>
[NamedScreen("Builders Hut")]
public sealed partial class UIWindowBuildersHut : SimpleTweenScreen
{
    /// <summary>
    /// The same id is looked up among the player's items and in the store.
    /// </summary>
    private const string HireItemId = "653";
    private const int VipLevelWithBuilder = 6;

    /// <summary>
    /// Timers that already have a row. AddActiveTimer checks it, so repeated refreshes don't add a
    /// second row for the same timer.
    /// </summary>
    private readonly List<UpgradeBuildingTimer> displayedTimers = [];
    private Node _content = null!;
    private Node _emptyState = null!;
    private Node _freeBuilder2 = null!;
    private Node _activateSecondBuilderRow = null!;
    private Label _activateSecondBuilderTitle = null!;
    private Label _activateSecondBuilderDescription = null!;
    private Node _hireBuilderStatus = null!;
    private Button _hireBuilderButton = null!;
    private Button _useBuilderButton = null!;
    private Button _activateVIPButton = null!;
    private Label _hireBuilderPrice = null!;
    private Label _hireBuilderDescription = null!;

    private static ItemsHandler Items => Game.Instance.Items;
    /// <summary>
    /// Takes the owned "builder" item with the smallest Quantity; null means there is none to
    /// activate.
    /// </summary>
    private static Item? ShortestOwnedHire => Items.GetMyItems("builder", false).MinBy(item => item.Quantity);

    /// <summary>
    /// The order matters: ActivateSecondBuilderRow hides the hire card that CheckHireBuilderStatus
    /// may just have shown.
    /// </summary>
    public void Refresh()
    {
        CheckTimers();
        CheckHireBuilderStatus();
        ActivateSecondBuilderRow();
    }

    /// <summary>
    /// Called by a row after it has destroyed its own node, so only the list entry is left to drop
    /// before the counts are redone.
    /// </summary>
    public void OnFinishTimer(UpgradeBuildingTimer timer)
    {
        displayedTimers.Remove(timer);
        Refresh();
    }

    public void AddActiveTimer(UpgradeBuildingTimer timer)
    {
        if (displayedTimers.Contains(timer))
            return;
        displayedTimers.Add(timer);
        Node.With<UIBuildersHutTimerListing>().In(_content).Set(timer, () => OnFinishTimer(timer));
    }

    /// <summary>
    /// Closes the screens, then opens the build menu if something can be built. Otherwise it waits
    /// half a second and looks for a building to upgrade, falling back to the building queue if
    /// none is found.
    /// </summary>
    public void BuildAction()
    {
        screenManager.HideAll();
        var city = CityManager.instance;
        if (city.HasBuildingsAvailableToBuild())
            UIManager.Instance.ShowBuildMenu();
        else
            city.Invoke(FindWork, 0.5);

        // With nothing that can start at once, he is led to what should come next.
        void FindWork()
        {
            if (!city.FindUpgradableBuilding())
                GameManager.Instance.uiScripts.uiQueue.ShowBuilding();
        }
    }

    /// <summary>
    /// An owned item is used without spending gold. Failing that, the store item is bought and used
    /// from the callback given to GoldSpending. With neither, nothing happens.
    /// </summary>
    public void HireBuilder()
    {
        var manager = GameManager.Instance;
        if (Items.GetPlayerItem(HireItemId) is { } owned)
            manager.UseItem(owned, 1);
        else if (Items.GetStoreItem(HireItemId) is { } offer)
            GoldSpending.Spend(offer.GoldCost, () => manager.BuyAndUseItem(offer, 1));
    }

    public void ActivateSecondBuilderAction()
    {
        if (ShortestOwnedHire is { } item)
            GameManager.Instance.UseItem(item, 1);
    }

    protected override void OnCreated() => ServiceLocator.Register(this);

    protected override void OnShow() => KeepUpToDate(Refresh);

    protected override void OnHide()
    {
        // Rows and list must go together: a timer left in displayedTimers would get no row on the
        // next opening.
        _content.DestroyChildren();
        displayedTimers.Clear();
    }

    private static void ActivateVip() => UIWindow.Show(GameManager.Instance.uiWindows.vipWindow);

    private void CheckTimers()
    {
        // One snapshot serves both the rows and the idle count.
        var timers = Game.Instance.RunningTimers.ToList();
        timers.ForEach(AddActiveTimer);
        _content.SetActive(displayedTimers.Count > 0);
        // Timers whose Index lies above the number of builders don't occupy one. With 2 builders
        // and one timer of Index 1, idle is 1: the free column shows, its second card does not.
        var idle = Game.Instance.NrOfBuilders - timers.Count(timer => timer.Index <= Game.Instance.NrOfBuilders);
        _emptyState.SetActive(idle > 0);
        _freeBuilder2.SetActive(idle > 1);
    }

    private void CheckHireBuilderStatus()
    {
        // True only when the VIP level is high enough but VIP is not running. Level 6 inactive
        // leads to the VIP button; level 5 inactive, or level 6 active, leads to using or hiring.
        var needsVip = Game.Instance.VipState.Value is { Level: >= VipLevelWithBuilder, IsActive: false };
        var owned = Items.GetPlayerItem(HireItemId);
        var item = owned ?? Items.GetStoreItem(HireItemId);
        _hireBuilderStatus.SetActive(!Game.Instance.HasSecondBuilder && (needsVip || item != null));
        // The three conditions exclude each other, so exactly one button is active.
        _activateVIPButton.SetActive(needsVip);
        _useBuilderButton.SetActive(!needsVip && owned != null);
        _hireBuilderButton.SetActive(!needsVip && owned == null);
        _hireBuilderPrice.Text = Utils.FormatNumber(item?.GoldCost ?? 0);
        _hireBuilderDescription.Text = needsVip
            ? Localization.Get("BuildersHutVipDescription")
            : item?.GetDescription() ?? "";
    }

    private void ActivateSecondBuilderRow()
    {
        // A player with a second builder gets no activation row, whatever he owns.
        var item = Game.Instance.HasSecondBuilder ? null : ShortestOwnedHire;
        _activateSecondBuilderRow.SetActive(item != null);
        if (item == null)
            return;
        _activateSecondBuilderTitle.Text = item.GetTitle();
        _activateSecondBuilderDescription.Text = item.GetDescription();
        // An item ready to activate takes precedence over the offer to hire, so this overrides
        // what CheckHireBuilderStatus set.
        _hireBuilderStatus.SetActive(false);
    }
}
