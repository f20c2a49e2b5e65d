/*
 * Keeps a row's buttons in step with the running upgrade of its family. A subclass builds the row
 * with Layout, fills it through Describe and ShowUpgrade, and supplies Timer and IsUpgrading,
 * which CheckUpgradeState polls while the row is enabled. Layout has to run first, as it assigns
 * the controls that the other methods write to.
 */
namespace tovo.Heroes;

/// <summary>A row for a piece of equipment or a supply: its picture, bonuses and copies, and its upgrade's buttons.</summary>
public abstract partial class GearListing : View
{
    private const float CheckInterval = 0.2f;

    private Label titleLabel = null!;
    private Label levelLabel = null!;

    protected Node card { get; private set; } = null!;
    protected IconSlot picture { get; private set; } = null!;
    protected Node detailsGrid { get; private set; } = null!;
    protected ProgressBar ownedProgressBar { get; private set; } = null!;
    protected Node upgradeParent { get; private set; } = null!;
    protected Node upgradeIndicator { get; private set; } = null!;
    protected Button upgradeButton { get; private set; } = null!;
    protected Button speedUpButton { get; private set; } = null!;
    protected Button helpButton { get; private set; } = null!;
    protected Button equipButton { get; private set; } = null!;
    protected Button removeButton { get; private set; } = null!;

    /// <summary>The running upgrade of this row's family, whatever it is of.</summary>
    protected abstract HeroUpgradeTimer? Timer { get; }

    /// <summary>Whether that upgrade is this row's.</summary>
    protected abstract bool IsUpgrading { get; }

    protected abstract void OnEquipClick();

    protected abstract void OnRemoveClick();

    protected abstract void OnUpgradeClick();

    protected override void OnEnabled() => Repeat(CheckUpgradeState, 0, CheckInterval);

    protected override void OnDisabled() => CancelInvoke();

    protected void Describe(string title, string level, string icon, string frame)
    {
        (titleLabel.Text, levelLabel.Text) = (title, level);
        (picture.Icon.SpriteName, picture.Frame.SpriteName) = (icon, frame);
        Node.Name = title;
        CheckUpgradeState();
    }

    protected void ShowUpgrade(UpgradeOffer offer)
    {
        offer.ShowCopies(ownedProgressBar);
        upgradeIndicator.SetActive(offer.IsAdvised);
        // A row without a next level still keeps these buttons while its own upgrade runs, so that
        // it can be sped up.
        upgradeParent.SetActive(offer.Next != null || IsUpgrading);
    }

    private void CheckUpgradeState()
    {
        // Without a timer there is nothing to follow, so polling ends after this pass, which still
        // resets the buttons. OnEnabled starts it again.
        if (Timer == null)
            CancelInvoke(CheckUpgradeState);
        // An upgrade of another row counts as none here, so this row goes on showing its upgrade
        // button.
        var own = IsUpgrading ? Timer : null;
        upgradeButton.SetActive(own == null);
        helpButton.SetActive(own is { CanAskForHelp: true });
        speedUpButton.SetActive(own is { CanAskForHelp: false });
    }

    private void OnSpeedUpClick()
    {
        // The upgrade may have ended since the last check, and the click then counts as one on the
        // upgrade button.
        if (IsUpgrading)
            UIWindowSpeedup.Open(Timer);
        else
            OnUpgradeClick();
    }

    private void OnRequestHelp()
    {
        if (Timer is { } timer)
            GameManager.Instance.RequestHelp(timer);
    }
}
