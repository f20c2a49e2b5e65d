/*
 * Shows the unread total on a badge that starts out invisible. OnEnabled takes the present total
 * if there is one, then follows UpdateUnreadMessages; both go through OnUnreadMessagesUpdate.
 */
namespace tovo.Chat;

/// <summary>The older badge of the mail button, which pulses when the count rises.</summary>
public sealed class UIUnreadMessages : View
{
    private const float FadeTime = 0.3f;

    private Label unreadMessagesLabel = null!;
    private Node unreadMessagesHolder = null!;
    private int lastUnreadMessagesNumber;
    private Tween? _pulse;

    public void OnUnreadMessagesUpdate(int count)
    {
        unreadMessagesHolder.Fade(count < 1 ? 0 : 1, FadeTime);
        // Below 1 the old number stays while the badge fades out, so no 0 appears.
        if (count >= 1)
            unreadMessagesLabel.Text = $"{count}";
        // The last count starts at 0, so a first count of 3 pulses; a fall from 3 to 2 does not.
        if (count > lastUnreadMessagesNumber)
            Pulse();
        lastUnreadMessagesNumber = count;
    }

    protected override void OnEnabled()
    {
        if (Game.Instance.UnreadTotal is > 0 and var total)
            OnUnreadMessagesUpdate(total);
        WhileEnabled(GameManager.UpdateUnreadMessages.Subscribe(OnUnreadMessagesUpdate));
    }

    protected override Node Build()
    {
        var badge = Theme.Badge(1).Opacity(0);
        (unreadMessagesHolder, unreadMessagesLabel) = (badge.Node, badge.Label);
        return badge;
    }

    private void Pulse()
    {
        // Killing a running pulse resets the scale through OnKill, so the next starts at normal
        // size. Four yoyo loops make it swell and shrink twice.
        _pulse?.Kill();
        _pulse = unreadMessagesHolder
            .TweenScale(new Vector3(1.7f, 1.7f, 1), 0.5f)
            .SetLoops(4, LoopType.Yoyo)
            .OnKill(() => unreadMessagesHolder.LocalScale = Vector3.One);
    }
}
