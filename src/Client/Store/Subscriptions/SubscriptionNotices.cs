/*
 * Shows a scrolling text in a modal, with a button that leads to the platform's subscription
 * management. The abstract class does the work, and the two sealed classes supply only the terms
 * for title and text.
 */
namespace tovo.Store;

/// <summary>A long text about renewing subscriptions, with the way to the store's own page.</summary>
public abstract class SubscriptionNotice(string titleTerm, string textTerm) : View
{
    public void Show() => UIModal.Instance.Show(Node);

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title(titleTerm),
            Close,
            Ui.Scroll(Theme.Body(textTerm)),
            Theme.Button("SubscriptionManage", Manage, Tone.Blue)
        );

    private void Close() => UIModal.Instance.Hide(Node);

    private void Manage()
    {
        // The notice is hidden first, so it is no longer up when the player returns from managing
        // subscriptions.
        Close();
        MobileStore.Instance.ManageSubscriptions();
    }
}

public sealed class UIAutoRenewableSubscriptionUnsubscribeModal()
    : SubscriptionNotice("SubscriptionUnsubscribe", "autoRenewableSubscriptionUnsubscribeInfoAndroid");

public sealed class UIAutoRenewableSubscriptionInfoModal()
    : SubscriptionNotice("autoRenewableSubscriptionInfoTitle", "autoRenewableSubscriptionInfoTextAndroid");
