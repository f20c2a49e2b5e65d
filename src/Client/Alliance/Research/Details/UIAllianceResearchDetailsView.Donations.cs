/*
 * Handles donating on the details screen: the two donate buttons, the chance counter with its
 * countdown, and the popup of points earned. A tap waits for the end of the frame, checks the
 * local copies, lowers them, and sends the donation through the manager. The reply comes back
 * through UpdateDynamicData, which counts the donation or restores the gold. CopyDonationState
 * must run before the buttons and labels are drawn, because they read those copies and not the
 * game state.
 */
using static tovo.Alliances.AllianceResearch;

namespace tovo.Alliances;

public sealed partial class UIAllianceResearchDetailsView
{
    private const float PopupSeconds = 0.8f;

    private static readonly Color SomeChances = Color.Hex(0x0FE912, 220 / 255f);
    private static readonly Color NoChances = Color.Hex(0xFF0000, 220 / 255f);

    private Button DonateResourcesButton = null!;
    private Button DonateCurrencyButton = null!;
    private Label _donateResourcesButtonLabel = null!;
    private Image _donateResourcesButtonSprite = null!;
    private Label _donateCurrencyButtonLabel = null!;
    private Label _currentChanceLabel = null!;
    private Label _nextChanceLabel = null!;
    private UIDonationsNotification donateResourcesNotification = null!;
    private Node _animationParent = null!;

    // The screen's own copies, which let taps follow one another faster than the replies come.
    private int _chanceAmount;
    /// <summary>
    /// Drops at the tap, while _chanceAmount drops when a reply confirms. After two quick taps on 3
    /// chances this is 1 and the other still 3, so no more donations go out than there are chances.
    /// </summary>
    private int _donationAllowedCount;
    /// <summary>
    /// A copy of GoldPrice, which uses the price from the latest reply, or the day's price while
    /// that is 0. With a price of 10, a rise of 5 and one donation under way it is 15.
    /// </summary>
    private int _donateGoldCost;
    private long _userGoldAmount;

    /// <summary>The points that the player has donated today have changed.</summary>
    public Signal UpdateAllianceResearchTodayDonated { get; } = new();

    /// <summary>The count of chances may have changed.</summary>
    public event Action? UpdateAllianceResearchDonations;

    private static AllianceResearchSettings Settings => State.AllianceResearchSettings!;
    /// <summary>
    /// An empty record stands in when the game state has none, so that the price and the multiplier
    /// can be read without null checks.
    /// </summary>
    private static AllianceResearchDonated Donated => State.AllianceResearchDonated ?? new(null);
    /// <summary>
    /// Uses the multiplier of the latest reply: 20 points with a multiplier of 2 give 40.
    /// </summary>
    private static uint ExpectedPoints => (uint)Settings.AllianceDefaultRewards.ResearchPoints * Donated.CritValue;

    /// <summary>What the next donation will cost, after those that are still on their way.</summary>
    private static int GoldPrice =>
        (Donated.GoldReceived != 0 ? Donated.GoldReceived : Donated.GoldAmount)
        + Settings.GoldToDonate.IncreaseBy * Manager.GoldDonationsUnderWay;

    /// <summary>
    /// False once the points suffice, because the screen then offers the start instead.
    /// </summary>
    private bool TakesDonations => !CanStart && !_isLocked && !IsComplete;
    private bool HoldsResources =>
        State.getResource(Level.DonateResourceId).Amount >= (ulong)Level.DonateResourceAmount;
    /// <summary>
    /// Tells whether the countdown is already repeating, so that it is not scheduled twice.
    /// </summary>
    private bool chanceTimerStarted => IsInvoking(CountDownToChance);

    /// <summary>
    /// With updateBoth the button argument is ignored and may be null. The badge and the details
    /// panel are refreshed in either case, which also settles whether the buttons show at all.
    /// </summary>
    public void UpdateDonateButtons(Button? button, bool updateBoth)
    {
        if (updateBoth || button == DonateResourcesButton)
        {
            // Lack of resources does not disable the button, because a tap then offers a way to
            // get them.
            DonateResourcesButton.Interactable = _chanceAmount > 0;
            _donateResourcesButtonLabel.Text = Utils.FormatNumber(Level.DonateResourceAmount);
            _donateResourcesButtonSprite.SpriteName = ResourcesTypes.IconOf(Level.DonateResourceId);
        }
        if (updateBoth || button == DonateCurrencyButton)
        {
            DonateCurrencyButton.Interactable = _userGoldAmount >= _donateGoldCost;
            _donateCurrencyButtonLabel.Text = Utils.FormatNumber(_donateGoldCost);
        }
        donateResourcesNotification.CanShow = State.FirstUnfinishedAllianceResearch != null && HoldsResources;
        setResearchDetails();
    }

    /// <summary>Reacts to the reply to a donation.</summary>
    public void UpdateDynamicData(DonationType donationType, bool donateOk)
    {
        // Taken anew for success and failure alike, since the price depends on the latest reply
        // and on the donations still under way.
        _donateGoldCost = GoldPrice;
        if (donateOk)
            CountDonation(donationType);
        else
            (_changeOccured, _userGoldAmount) = (false, State.GoldAmount);
        UpdateNextChanceLabels();
        UpdateDonateButtons(null, updateBoth: true);
        UpdateProgressBar();
        // The screen validates as it closes, but a reply may come later than that.
        if (CanStart || !isVisible)
            Manager.StartRoutine(AtEndOfFrame(State.SetValidatedAllianceResearchDonated));
    }

    /// <summary>
    /// Runs as a scheduled task of the manager, so listeners are not called from within the caller.
    /// </summary>
    public void UpdateDonationsNotifications() =>
        Manager.ScheduleTask(() =>
        {
            Manager.uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
            UpdateAllianceResearchDonations?.Invoke();
        });

    public void UpdateNextChanceLabels()
    {
        var most = Settings.MaxDonateChances;
        _currentChanceLabel.Text = Localization.Fact(
            "AllianceResearchDonate",
            $"{Utils.FormatNumber(_chanceAmount)}/{Utils.FormatNumber(most)}"
        );
        _currentChanceLabel.Color = _chanceAmount != 0 ? SomeChances : NoChances;
        // Hides the parent, so that the pill around the label goes too.
        _currentChanceLabel.Node.Parent!.SetActive(TakesDonations);
        _nextChanceLabel.SetActive(TakesDonations && _chanceAmount < most);
        // The countdown itself calls this method on each tick, so without the timer check every
        // tick would start another countdown.
        if (_nextChanceLabel.Node.Active && isVisible && !chanceTimerStarted)
            Repeat(CountDownToChance, 0.001, 1);
    }

    private static IEnumerator AtEndOfFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }

    /// <summary>
    /// Overwrites the local counts with those of the game state, so donations that the state does
    /// not yet include are forgotten here.
    /// </summary>
    private void CopyDonationState()
    {
        _chanceAmount = State.DonationChances;
        _donationAllowedCount = (byte)_chanceAmount;
        _donateGoldCost = GoldPrice;
        _userGoldAmount = State.GoldAmount;
    }

    private void ShowChanceBadge()
    {
        if (_chanceAmount >= 1)
            donateResourcesNotification.ForceUpdateLabel($"{_chanceAmount}");
        else
            donateResourcesNotification.Conceal();
    }

    /// <summary>
    /// Resources are checked here to choose between donating and the offer, and again at the end of
    /// the frame, when another tap may have used them.
    /// </summary>
    private void OnDonateResources()
    {
        if (HoldsResources)
            StartRoutine(AtEndOfFrame(DonateResources));
        else
            AskToGetResources(Level.DonateResourceId, Level.DonateResourceAmount);
    }

    /// <summary>
    /// The donation runs as a callback of the spending step, so the price passed in is the one
    /// valid at the tap.
    /// </summary>
    private void OnDonateGold() => GoldSpending.Spend(_donateGoldCost, () => StartRoutine(AtEndOfFrame(DonateGold)));

    private void DonateResources()
    {
        _changeOccured = true;
        if (HoldsResources && _donationAllowedCount > 0)
        {
            // Lowered before sending, so that the next tap already sees the smaller allowance.
            _donationAllowedCount--;
            Donate(DonationType.Resources);
        }
        else
            UpdateDonateButtons(DonateResourcesButton, updateBoth: false);
    }

    private void DonateGold()
    {
        _changeOccured = true;
        if (_userGoldAmount >= _donateGoldCost)
        {
            // Taken off at once, because the next tap is checked against this copy. ShowRights
            // leaves it alone until no gold donation is under way.
            _userGoldAmount -= _donateGoldCost;
            Donate(DonationType.Currency);
            // The next tap may come before the reply, and costs more.
            _donateGoldCost = GoldPrice;
        }
        UpdateDonateButtons(DonateCurrencyButton, updateBoth: false);
    }

    private void Donate(DonationType type)
    {
        // Raises the total before the reply, which can turn CanStart true at once. SetAfterDonate
        // later replaces it with the research's own points.
        _allianceResearchTotalPoints += ExpectedPoints;
        Manager.DonateAlliance(ExpectedPoints, type, spendGold: type == DonationType.Currency);
    }

    /// <summary>
    /// Runs for a successful reply. The allowance was already lowered at the tap, so here it is the
    /// displayed count that follows.
    /// </summary>
    private void CountDonation(DonationType type)
    {
        if (type == DonationType.Resources)
        {
            // Stays at 0 if a reply comes after the count was already reset to a lower value.
            _chanceAmount = Math.Max(0, _chanceAmount - 1);
            ShowChanceBadge();
        }
        ShowCriticalPopup();
        Donated.DonatedPoints += (int)ExpectedPoints;
        UpdateAllianceResearchTodayDonated.Fire();
    }

    private void ShowCriticalPopup()
    {
        var popup = Popup($"{ExpectedPoints}", Donated.CritValue > 1 ? $"x{Donated.CritValue}" : null)
            .In(_animationParent);
        // The popup removes itself when its drift ends. OnHide destroys those still moving.
        popup.TweenOffset(new Vector2(0, 110), PopupSeconds).SetEase(Ease.OutCubic).OnComplete(() => popup.Destroy());
    }

    private void CountDownToChance()
    {
        if (Donated.DonateChances is not { } chances)
            return;
        // RemainingSeconds runs from 1800 down to 1, so this shows 1799 down to 0.
        var seconds = chances.RemainingSeconds - 1;
        _nextChanceLabel.Text =
            $"{Localization.Get("AllianceResearchDonationAvailableIn")} {Utils.FormatTime(seconds)}";
        // Counted from the clock, because a slow frame or a pause can step over the last second.
        var held = Math.Min(chances.ChanceAmount + (seconds == 0 ? 1 : 0), Settings.MaxDonateChances);
        // Compares with the displayed count, so a chance already added at second 0 is not added
        // again on the next tick.
        if (held > _chanceAmount)
        {
            // Adds the gain instead of copying the total, so taps still waiting for a reply stay
            // deducted: with 1 allowed, 3 shown and 4 held, 2 become allowed.
            _donationAllowedCount += held - _chanceAmount;
            _chanceAmount = held;
            ShowChanceBadge();
            UpdateDonateButtons(DonateResourcesButton, updateBoth: false);
        }
        UpdateNextChanceLabels();
    }

    /// <summary>
    /// The type indexes the table of resource names, so it must be a valid resource id.
    /// </summary>
    private void AskToGetResources(int type, int amount)
    {
        UIGeneralModalWithConfirmation
            .Ask(
                Localization.Get("NotEnoughResources"),
                Localization.Get(
                    "NotEnoughResourcesGoToPurchase",
                    ("RESOURCE_TYPE", ResourcesTypes.names[type].InSentence())
                ),
                GetResources,
                replacing: true
            )
            .CustomizeForAskToBuyResource(type);

        void GetResources()
        {
            Hide();
            UIResourcesItemsAmount.Open(type, (uint)amount);
        }
    }
}
