namespace tovo.Heroes;

/// <summary>What the next level of a piece or a supply brings and costs, and the button that starts it.</summary>
public abstract partial class GearUpgradeOverlay : View
{
    private const float CheckInterval = 0.2f;

    private Label title = null!;
    private Label levelLabel = null!;
    private Label timeLabel = null!;
    private IconSlot picture = null!;
    private ProgressBar ownedProgressBar = null!;
    private Node itemsGrid = null!;
    private Node _costs = null!;
    private Node _topLevelNote = null!;
    private GearRequirement silverRequirement = null!;
    private GearRequirement itemsRequirement = null!;
    private Button silverRequirementButton = null!;
    private Button upgradeButton = null!;
    private Button speedUpButton = null!;

    protected abstract UpgradeOffer Offer { get; }

    /// <summary>The running upgrade, if it is of the piece or the kind of supply that is shown.</summary>
    protected abstract HeroUpgradeTimer? OwnTimer { get; }

    /// <summary>Whether the speed-up waits until help has been asked for, which is done from the list's row.</summary>
    protected virtual bool HelpComesFirst => true;

    protected abstract void AddBonusLines(Node grid);

    protected abstract void StartUpgrade();

    protected override void OnEnabled() => Repeat(CheckEquipmentState, 0, CheckInterval);

    protected override void OnDisabled() => CancelInvoke();

    protected void Open(string name, string icon, string frame)
    {
        title.Text = name;
        (picture.Icon.SpriteName, picture.Frame.SpriteName) = (icon, frame);
        itemsRequirement.Icon = icon;
        CheckEquipmentState();
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    private static bool IsBusy => GameManager.isEquipmentUpgradeInProgress || GameManager.isSupplyUpgradeInProgress;

    private static void OfferSpeedUp()
    {
        UIGeneralModalWithConfirmation
            .AskTerms("EquipmentUpgradeInProgressPopupTitle", "EquipmentUpgradeInProgressPopupDescription", SpeedUp)
            .CustomizeForSpeedUp();

        static void SpeedUp()
        {
            if (((QueueTimer?)Game.Instance.UpgradeEquipmentTimer ?? Game.Instance.UpgradeSuppliesTimer) is { } timer)
                UIWindowSpeedup.Open(timer);
        }
    }

    private void CheckEquipmentState()
    {
        var (offer, timer) = (Offer, OwnTimer);
        SetUpLayout(offer, isUpgrading: timer != null);
        upgradeButton.Hidden(timer != null).Interactable = offer.CanStart;
        speedUpButton.SetActive(timer != null && !(timer.CanAskForHelp && HelpComesFirst));
    }

    private void SetUpLayout(UpgradeOffer offer, bool isUpgrading)
    {
        // The level rises under an open overlay when its upgrade ends.
        if (!Node.Active || levelLabel.Text != offer.LevelText.ToLocalUpper())
            AddBonusLines(itemsGrid);
        levelLabel.Text = offer.LevelText.ToLocalUpper();
        offer.ShowCopies(ownedProgressBar.Hidden(isUpgrading));
        _costs.SetActive(offer.Next != null);
        _topLevelNote.SetActive(offer.Next == null);
        if (offer.Next is not { } next)
            return;
        timeLabel.Text = $"{Localization.Get("EquipmentRealTime")}\n{Utils.FormatTime(next.UpgradeTime)}";
        silverRequirement.Hidden(isUpgrading).Show(Utils.FormatNumberKilo(next.SilverCost), offer.HasSilver);
        itemsRequirement.Hidden(isUpgrading).Show(Utils.FormatNumber(offer.Required), offer.HasCopies);
        silverRequirementButton.Enabled = !offer.HasSilver;
    }

    private void ShowResourcesWindowForNotEnoughResources() =>
        UIResourcesItemsAmount.Open(ResourcesTypes.SILVER, (uint)Offer.MissingSilver);

    private void OnUpgradeClick()
    {
        if (IsBusy)
        {
            OfferSpeedUp();
            return;
        }
        StartUpgrade();
        // The profile that led here would otherwise come back over the new timer.
        GameManager.Instance.ScreenManager.HideAll();
        UIWindow.ShowClean(null);
    }

    private void OnSpeedUpClick() => UIWindowSpeedup.Open(OwnTimer);
}
