/*
 * Shows one system message and carries out its action: opening a link, going to a store offer, or
 * claiming rewards. ShowMessage stores the message, shows the overlay, fills it and marks an
 * unread message as read. The link button is refreshed separately by ShowLink, while the claim
 * button follows the message's claimed state. Server answers can arrive after another message was
 * opened, so the requests hold on to their own message.
 */
namespace tovo.Chat;

/// <summary>A system message, opened over the inbox, with the one action that its kind has.</summary>
public sealed partial class UIMessageOverlay : View
{
    private SystemMessage activeMessage = null!;

    private static GameManager Manager => GameManager.Instance;

    public void ShowMessage(SystemMessage message)
    {
        // Set before the window is shown, because ShowLink reads it once the overlay is enabled.
        activeMessage = message;
        (title.Text, body.Text, adviser.SpriteName) = (message.Subject, message.Body, AdviserPortrait.Sprite);
        date.Text = Utils.FormatTimeToLocalFromString(message.Timestamp);
        UIWindow.Show(Node, hideLauncherWindow: false);

        claimButton.SetActive(message.MessageType == SystemMessageType.Reward);
        claimButton.Caption().Term = message.IsRewardClaimed ? "MailClaimed" : "MailClaim";
        claimButton.Interactable = !message.IsRewardClaimed;
        ShowItems();
        bodyScrollView.ScrollToStart();
        if (!message.IsRead)
            MarkMessageAsRead();
    }

    // Both run on the game manager: the server acts on them even if the overlay is closed at once.
    public void CollectRewards()
    {
        var message = activeMessage;
        // Disabled at once, so that a second press cannot send the claim again while the first is
        // pending.
        claimButton.Interactable = false;
        Server.Ask(
            Manager,
            response => RequestManager.Instance.ClaimItemsFromSystemMessage(message.Id, response),
            accepted: _ =>
            {
                CloseAfter(message);
                // The message is not altered here; the claimed state comes with the newly fetched
                // inbox.
                Manager.GetInbox();
            },
            refused: refusal =>
            {
                // A refusal closes the overlay as well, and the reason is explained afterwards.
                CloseAfter(message);
                Server.Explain(refusal);
            }
        );
    }

    public void MarkMessageAsRead()
    {
        var message = activeMessage;
        Server.Ask(
            Manager,
            response => RequestManager.Instance.ReadSystemMessage(message.Id, response),
            accepted: _ =>
            {
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.readSystemMessage);
                // Set only on acceptance, so after a silent refusal the message is still unread
                // and the next opening tries again.
                message.IsRead = true;
                Game.Instance.UnreadSystemMessages = Math.Max(0, Game.Instance.UnreadSystemMessages - 1);
                GameManager.UpdateUnreadMessagesDelegates();
            },
            refused: Server.Silently,
            once: $"read message {message.Id}"
        );
    }

    public void CopyMessage() => PlayerText.Copy(body.PlainText);

    protected override void OnEnabled() => KeepUpToDate(ShowLink);

    /// <summary>
    /// A link can be pressed at any time, a promotion only while its pack is on sale; afterwards
    /// the button stays visible with the term for an ended offer. Other kinds have no button.
    /// </summary>
    private void ShowLink()
    {
        var (type, offer) = (activeMessage.MessageType, IAPStoreProduct.OnSale(activeMessage.PackId));
        button.SetActive(type is SystemMessageType.Link or SystemMessageType.Promotion);
        button.Interactable = type != SystemMessageType.Promotion || offer != null;
        button.Caption().Term =
            type == SystemMessageType.Link ? "MailOpenLink"
            : offer != null ? "MailOpenOffer"
            : "MailOfferEnded";
    }

    private void Act()
    {
        if (activeMessage.MessageType == SystemMessageType.Link)
        {
            Utils.OpenUrl(activeMessage.Link);
            return;
        }
        // Only links and promotions show the button, so what gets past the branch above is a
        // promotion.
        Manager.LogEnterStoreFromSystemMasage(activeMessage.PackId);
        Manager.uiScripts.store.products.ScrollToPack(activeMessage.PackId);
        UIStorePanel.OpenProductStore();
    }

    private void ShowItems()
    {
        itemsGrid.DestroyChildren();
        foreach (var reward in activeMessage.Rewards.Elements())
        {
            // A reward whose id is unknown to the game's items gets no row. If that leaves none,
            // the whole section is hidden.
            if (Game.Instance.Items.GetItem(reward.Int("id")) is { } item)
                RewardRow(item, reward.Int("amount")).In(itemsGrid);
        }
        rewardsHolder.SetActive(itemsGrid.ChildCount > 0);
    }

    private void CloseAfter(SystemMessage message)
    {
        // If another message has been opened meanwhile, the overlay stays, as the answer does not
        // concern it.
        if (message == activeMessage)
            UIWindow.CheckAndHideWindow(Node);
    }
}
