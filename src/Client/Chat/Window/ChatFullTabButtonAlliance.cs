/*
 * Adds membership to the tab's behaviour. For a player without an alliance, OnToggledOn raises
 * fromAllianceChat and opens the alliance window, and the base method then goes back to the last
 * viewed tab without making this channel active. UpdateColorEv reverses this on joining.
 */
namespace tovo.UI;

/// <summary>Counts what is unread. For a player without an alliance it is faded, and leads to the list of them.</summary>
public sealed class ChatFullTabButtonAlliance() : ChatFullTabButton(ChatChannel.Type.Alliance)
{
    private readonly CounterBadge notificationBubbleObject = Theme.Badge().Offset(-4, -4);

    public void UpdateNotificationBubble(int count) => notificationBubbleObject.Count = count;

    public void UpdateColorEv()
    {
        Paint();
        // Lowered before the toggle is turned on, or the base would send the new member away from
        // the tab.
        fromAllianceChat = false;
        if (IsActiveAndEnabled && AllianceChat.IsMember)
            _toggle.IsOn = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Node.AddChild(notificationBubbleObject);
        WhileAlive(GameManager.UpdateColorOfAllianceTabWhenJoinAlliance.Subscribe(UpdateColorEv));
        WhileAlive(Channel.UnreadMessagesCount.SubscribeGuarded(UpdateNotificationBubble));
    }

    protected override void OnEnabled()
    {
        Paint();
        base.OnEnabled();
    }

    protected override void OnToggledOn()
    {
        // Set on each press, and before the base call that reads it.
        fromAllianceChat = !AllianceChat.IsMember;
        if (fromAllianceChat)
            GameManager.Instance.LaunchJoinAllianceOrAllianceWindow();
        base.OnToggledOn();
    }

    private void Paint() => _toggle.OffLook!.Greyed(!AllianceChat.IsMember);
}
