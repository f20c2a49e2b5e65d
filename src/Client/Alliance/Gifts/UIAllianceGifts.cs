/*
 * Lists the player's alliance gifts and offers to open or clear them together. The rows are
 * rebuilt from Game whenever the gifts signal fires while the window is enabled, so Game's list is
 * the source and giftListing merely mirrors it. Gift level and points are refreshed separately, by
 * their own signal. Bulk actions go through GameManager: opening all is reported back by the
 * signal, clearing by a callback that removes the spent gifts locally.
 */
namespace tovo.Alliances;

/// <summary>The player's alliance gifts, under the gift level that opening them raises.</summary>
public sealed partial class UIAllianceGifts : View
{
    // Names sort the rows, and this puts the higher types first.
    private const int TypeOrderBase = 10_000;

    /// <summary>
    /// Holds the gift rows without the info node, so its count tells whether there are gifts at
    /// all.
    /// </summary>
    private readonly List<UIAllianceGift> giftListing = [];

    /// <summary>Opened on an earlier visit. One that is opened now keeps its place, so that the next stays where it is.</summary>
    private HashSet<uint> _openedBefore = [];
    private ScrollView scrollView = null!;
    private Label giftLevel = null!;
    private Label giftPoints = null!;
    private Button clearButton = null!;
    private Button collectAllButton = null!;
    private ProgressBar progressBar = null!;
    private Node _noGifts = null!;

    private static GameManager Manager => GameManager.Instance;
    private static Game State => Game.Instance;
    private static bool MayCollectAll => State.ActiveVipLevel is { CollectAllGifts: true };
    private Node grid => scrollView.Content;

    public void ShowAllianceGifts()
    {
        ClearView();
        foreach (var gift in State.PlayerAllianceGifts)
        {
            // Type 100 gives 9900 and type 7 gives 9993, so type 100 comes first. Both have four
            // digits, which keeps text order equal to number order.
            var row = Node.With<UIAllianceGift>($"ActiveAllianceGift_{TypeOrderBase - gift.Type}").In(grid);
            row.Set(gift, isLast: _openedBefore.Contains(gift.ID));
            giftListing.Add(row);
        }
        // The name places the advice after the opened rows, whose names start with "ZActive".
        giftInfoTemplate().Named("ZZZInfo").In(grid);
        _noGifts.SetActive(giftListing.Count == 0);
        EnableButtons();
    }

    public void UpdateAllianceGiftPoints()
    {
        var (current, required) = (State.AllianceGiftPointsCurrent, State.AllianceGiftPointsRequired);
        giftLevel.Text = Localization.Fact("GiftLevel", State.AllianceGiftLevel);
        giftPoints.Text = $"{Utils.FormatNumber(current)} / {Utils.FormatNumber(required)}";
        // The cast keeps the fraction: 150 of 600 gives 0.25 where integer division would give 0.
        // Math.Max avoids dividing by zero when no requirement is known.
        progressBar.Value = (float)current / Math.Max(1, required);
    }

    public void ClearView()
    {
        // Both are emptied together; otherwise giftListing would keep rows whose nodes are
        // destroyed.
        grid.DestroyChildren();
        giftListing.Clear();
    }

    public void CollectAllGifts()
    {
        if (giftListing.Count == 0)
            return;
        // Judges the player's VIP level even if VIP is not running, unlike MayCollectAll. A level
        // without the right, or one missing from the configuration, gets an explanation; a level
        // with the right but inactive VIP is led to activation; otherwise the rows still available
        // are sent.
        if (State.VipState.Value is not { } vip || Game.VIPLevels.GetValueOrDefault(vip.Level)?.CollectAllGifts != true)
            UIGeneralModal.Inform(Localization.Get("Gifts"), State.GetCollectGiftsMessageDescription());
        else if (vip.IsActive)
            Manager.CollectAllAllianceGifts([
                .. giftListing.Where(row => row.isAvailable).Select(row => row.activeGift),
            ]);
        else
            Manager.LaunchActivateVIPWindow();
    }

    public void ClearOpenedAndExpiredGifts()
    {
        clearButton.Interactable = false;
        Manager.ClearSpentAllianceGifts(succeeded =>
        {
            if (succeeded)
                RemoveOpenedAndExpiredGifts();
            // Runs after a refusal too: the spent gifts are then still in the list, so the clear
            // button becomes usable again.
            EnableButtons();
        });
    }

    public void RemoveOpenedAndExpiredGifts()
    {
        // Repeats on the local list what the server has just done. The rows are rebuilt only if
        // the window is open, as opening it builds them anyway.
        State.PlayerAllianceGifts.RemoveAll(gift => gift.IsCollected || gift.IsExpired);
        if (IsActiveAndEnabled)
            ShowAllianceGifts();
        scrollView.ScrollToStart();
    }

    protected override void OnEnabled()
    {
        // Taken once per visit and before the rows are built, since ShowAllianceGifts uses it to
        // decide which go last.
        _openedBefore = [.. State.PlayerAllianceGifts.Where(gift => gift.IsCollected).Select(gift => gift.ID)];
        UpdateAllianceGiftPoints();
        ShowAllianceGifts();
        scrollView.ScrollToStart();
        WhileEnabled(GameManager.UpdateAllianceGifts.Subscribe(ShowAllianceGifts));
        WhileEnabled(GameManager.UpdateAllianceGiftLevel.Subscribe(UpdateAllianceGiftPoints));
        KeepUpToDate(ShowCollectAll);
    }

    protected override void OnDisabled() => ClearView();

    private void ShowCollectAll()
    {
        // The button appears if some VIP level grants the right, and shows as locked while the
        // player's active level does not.
        collectAllButton.SetActive(State.AnyVIPLevelHasCollectAllEnabled());
        collectAllButton.ShowLocked(!MayCollectAll);
    }

    private void EnableButtons()
    {
        // Clearing looks at the player's gifts, opening at the rows, so this must run after
        // giftListing has been filled.
        clearButton.Interactable = State.PlayerAllianceGifts.Exists(gift => gift.IsCollected || gift.IsExpired);
        collectAllButton.Interactable = giftListing.Exists(row => row.isAvailable);
    }
}
