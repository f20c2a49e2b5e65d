namespace tovo.Chat;

/// <summary>A system message, opened over the inbox, with the one action that its kind has.</summary>
public sealed partial class UIMessageOverlay : View
{
    private SystemMessage activeMessage = null!;
    private readonly HashSet<int> _beingRead = [];

    private static GameManager Manager => GameManager.Instance;

    public void ShowMessage(SystemMessage message)
    {
        activeMessage = message;
        (title.Text, body.Text, adviser.SpriteName) = (message.Subject, message.Body, MailAdviser.Portrait);
        date.Text = Utils.FormatTimeToLocalFromString(message.Timestamp);
        UIWindow.Show(Node, hideLauncherWindow: false);

        var type = message.MessageType;
        button.SetActive(type is SystemMessageType.Link or SystemMessageType.Promotion);
        button.Caption().Term = type == SystemMessageType.Link ? "MailOpenLink" : "MailOpenOffer";
        claimButton.SetActive(type == SystemMessageType.Reward);
        claimButton.Caption().Term = message.IsRewardClaimed ? "MailClaimed" : "MailClaim";
        claimButton.Interactable = !message.IsRewardClaimed;
        ShowItems();
        bodyScrollView.ScrollToStart();
        if (!message.IsRead)
            MarkMessageAsRead();
    }

    // Both run on the game manager: the server acts on them even if the overlay is closed at once.
    public void CollectRewards() => Manager.StartRoutine(IClaimRewards(activeMessage));

    public void MarkMessageAsRead() => Manager.StartRoutine(IReadMessage(activeMessage));

    public void CopyMessage() => PlayerText.Copy(body.PlainText);

    private void Act()
    {
        if (activeMessage.MessageType == SystemMessageType.Link)
        {
            Utils.OpenUrl(activeMessage.Link);
            return;
        }
        Manager.LogEnterStoreFromSystemMasage(activeMessage.PackId);
        Manager.uiScripts.store.products.ScrollToPack(activeMessage.PackId);
        UIStorePanel.OpenProductStore();
    }

    private void ShowItems()
    {
        itemsGrid.DestroyChildren();
        foreach (var reward in activeMessage.Rewards.Elements())
        {
            if (Game.Instance.Items.GetItem(reward.Int("id")) is { } item)
                RewardRow(item, reward.Int("amount")).In(itemsGrid);
        }
        rewardsHolder.SetActive(itemsGrid.ChildCount > 0);
    }

    private IEnumerator IReadMessage(SystemMessage message)
    {
        if (!_beingRead.Add(message.Id))
            yield break;
        var (response, game) = (new Response(), Game.Instance);
        yield return RequestManager.Instance.ReadSystemMessage(message.Id, response);
        _beingRead.Remove(message.Id);
        if (!response.Succeeded)
            yield break;
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.readSystemMessage);
        message.IsRead = true;
        game.UnreadSystemMessages = Math.Max(0, game.UnreadSystemMessages - 1);
        GameManager.UpdateUnreadMessagesDelegates();
    }

    private IEnumerator IClaimRewards(SystemMessage message)
    {
        var response = new Response();
        claimButton.Interactable = false;
        yield return RequestManager.Instance.ClaimItemsFromSystemMessage(message.Id, response);
        if (message == activeMessage)
            UIWindow.CheckAndHideWindow(Node);
        if (response.Succeeded)
            Manager.GetInbox();
        else
        {
            var reason = Localization.GetOrEmpty(response.Message.AsText()) is { Length: > 0 } text
                ? text
                : Localization.Get("PleaseTryAgainLater");
            UINotification.Instance.Show(Localization.Get("Error"), reason, "error_icon");
        }
    }
}
