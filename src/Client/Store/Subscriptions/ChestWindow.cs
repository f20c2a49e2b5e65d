/*
 * Provides the common window for collecting a subscription's daily chest. Build lays out the
 * dialog and asks the subclass for extra buttons. On each opening, OnEnabled picks the
 * subscription, fills the list from Contents and registers ShowDaysLeft to keep the labels
 * current. ShowDaysLeft sets the shared labels first and then calls ShowStatus, so a subclass has
 * the last word on them.
 */
using Row = tovo.Store.UiAutoRenewableSubscriptionMoreDetailsRowItem;

namespace tovo.Store;

/// <summary>Today's chest of the subscription that the HUD's indicator offers.</summary>
public abstract class ChestWindow : View
{
    protected Label subTitleLabel = null!;
    protected Label statusLabel = null!;
    protected Label infoLabel = null!;
    /// <summary>
    /// Null until the first opening. Later it holds the last subscription shown, which serves again
    /// when the indicator offers none.
    /// </summary>
    protected Subscription currentSubscription = null!;

    private Label titleLabel = null!;
    private Image chestIcon = null!;
    private Node itemsGrid = null!;

    public void OnCollectSubscription() =>
        HeldSubscriptions.Collect(currentSubscription.PackId, UIModal.Instance.HideAll);

    /// <summary>
    /// Entries whose id the game's items do not know are left out, so the list can be shorter than
    /// the record's.
    /// </summary>
    protected static IEnumerable<Node> ItemRows(Subscription held) =>
        from entry in held.ItemsJsonArray.Elements()
        let item = Game.Instance.Items.GetItem(entry.Text("id"))
        where item != null
        select Row.Of(item.GetIconSpriteName(), item.GetTitle(), Utils.FormatCount(entry.Int("amount")));

    /// <summary>
    /// Called once per opening, after the old rows are destroyed, so it must create new nodes each
    /// time.
    /// </summary>
    protected abstract IEnumerable<Node> Contents(Subscription held);

    /// <summary>
    /// Runs at each refresh and not just on opening, so it should set its labels in full each time.
    /// </summary>
    protected abstract void ShowStatus(Subscription held);

    protected virtual Node[] OtherButtons() => [];

    protected override Node Build() =>
        Theme.DialogBox(
            titleLabel = Theme.Title(),
            UIModal.Instance.HideAll,
            Ui.Stack(Theme.Rays(380).Anchor(Align.Center), chestIcon = Theme.Icon(size: 260)).Height(270),
            subTitleLabel = Theme.Heading().Centered().Hidden(),
            Theme.Well(AutoScroll.Around(itemsGrid = Ui.Column(8)).MaxHeight(760)),
            infoLabel = Theme.Body().FontSize(30).Centered(),
            statusLabel = Theme.Strong().Centered(),
            Theme.Buttons([
                .. OtherButtons(),
                Theme.Button("PackCollect", OnCollectSubscription).Sound(ButtonSound.Type.Reward),
            ])
        );

    protected override void OnEnabled()
    {
        var held = currentSubscription =
            GameManager.Instance.uiScripts.subscriptionIndicator.CurrentActiveSubscription ?? currentSubscription;
        (chestIcon.SpriteName, titleLabel.Text) = (GameManager.Instance.SubscriptionChestIcon, held.Title());
        itemsGrid.DestroyChildren();
        itemsGrid.With(Contents(held));
        KeepUpToDate(ShowDaysLeft);
    }

    private void ShowDaysLeft()
    {
        var held = currentSubscription;
        // DaysLeft rounds up, so 25 hours count as 2 days and the last hour still as 1; the text
        // goes only when it reaches 0.
        infoLabel.Hidden(held.DaysLeft() == 0).Term = "SubscriptionPackCollectPopupInfo";
        statusLabel.SetActive(held.DaysLeft() > 0);
        ShowStatus(held);
    }
}
