/*
 * Lays the chat channels side by side as pages of equal width, so that page n rests at n times
 * childSize. A drag, the wheel or a call to NextScreen or PreviousScreen starts one tween through
 * StartPageChange, and currentScreen follows only when EndPageChange runs. ActivateScreenInView
 * then makes that page's channel the active one in ChatManager and tells the listeners of
 * OnScreenActive. Show goes the other way and takes the page from ChatManager's active channel.
 * Widths are measured in UpdateLayout, on showing and after the screen is resized.
 */
namespace tovo.UI;

/// <summary>The HUD's chat strip: a page of the last lines for each channel. The page in view is the active channel.</summary>
public sealed partial class ChatPreviewWindow : ShowHideComponent
{
    private const float maxDuration = 1;
    private const float minDuration = 0.3f;
    private const float returnDuration = 0.5f;
    private const float showWindowAnimDuration = 0.6f;
    /// <summary>
    /// Share of a page's width that a drag must cover to turn the page: 100 units on a page 400
    /// wide.
    /// </summary>
    private const float LeastSwipe = 0.25f;

    private List<ChatPreviewScreen> screens = [];
    private int currentScreen;
    private int targetScreen;
    private float childSize;
    private float dragStartPosition;
    private float lastDragPosition;
    private float dragVelocity;
    private Tween? _pageChange;
    private Tween? channelIconAnim;

    public event Action<ChatChannel.Type>? OnScreenActive;

    private bool IsChangingPage => _pageChange is { IsDone: false };

    /// <summary>How far the pages have moved to the left.</summary>
    private float Position
    {
        get => _scroll.Position.X;
        set => _scroll.Position = new Vector2(value, 0);
    }

    public override void Show()
    {
        if (GameManager.isShuttingDown || !Game.Instance.HasUser)
            return;
        base.Show();
        content.SetActive(true);
        Node.KillTweens();
        this.Opacity(0).Fade(1, showWindowAnimDuration);
        UpdateLayout();
        currentScreen = screens.FindIndex(screen => screen.type == ChatManager.Instance.CurrentActiveChatChannel);
        // Needed although UpdateLayout also sets the position: that ran with the former
        // currentScreen, and returns early when the width is unchanged.
        RestOnCurrentScreen();
        ActivateScreenInView();
    }

    public override void Hide()
    {
        base.Hide();
        StopPageChange();
        content.SetActive(false);
    }

    /// <summary>A strip that shows turns to the channel that has become active meanwhile.</summary>
    public void OnVisibilityChanged()
    {
        if (content.Active)
            Show();
    }

    public void OpenFullChat() => WindowGameOverlay.Instance.ShowChatFullWindow();

    /// <summary>
    /// Ends a running page change first, since its end position was worked out from the old width.
    /// The width is floored, so a change of less than a unit can pass without a new layout.
    /// </summary>
    public void UpdateLayout()
    {
        StopPageChange();
        var width = MathF.Floor(_scroll.Widget.Width);
        if (width == childSize)
            return;
        childSize = width;
        screens.ForEach(screen => screen.Width(childSize));
        RestOnCurrentScreen();
        // The pages have equal widths by now, so the limit measured on the first holds for the
        // others.
        var limit = screens[0].GetMaxCharacters();
        screens.ForEach(screen => screen.messageMaxCharacterLimit = limit);
        screens[currentScreen].RefreshChatText();
    }

    public void OnBeginDrag() => dragStartPosition = lastDragPosition = Position;

    /// <summary>
    /// Speed in units per second over the last step alone, without a sign; TurnTo reads it after
    /// the drag has ended.
    /// </summary>
    public void OnDrag()
    {
        dragVelocity = Math.Abs(Position - lastDragPosition) / Clock.DeltaTime;
        lastDragPosition = Position;
    }

    public void OnEndDrag()
    {
        var moved = Position - dragStartPosition;
        if (moved >= childSize * LeastSwipe)
            NextScreen();
        else if (-moved >= childSize * LeastSwipe)
            PreviousScreen();
        // Also after a pull beyond the first or the last page.
        GoToCurrentScreen();
    }

    public void NextScreen() => TurnTo(currentScreen + 1);

    public void PreviousScreen() => TurnTo(currentScreen - 1);

    public void GoToCurrentScreen() => StartPageChange(currentScreen, returnDuration);

    /// <summary>The wheel turns a page as the quickest flick would.</summary>
    public void Flick(int pages)
    {
        // So high a speed brings the computed duration close to zero, and TurnTo raises it to
        // minDuration.
        dragVelocity = float.MaxValue;
        TurnTo(currentScreen + pages);
    }

    public void UpdateNotificationBubble(int count)
    {
        // Read before the new count is set. The pulse changes only between none and some: 0 to 1
        // starts it, 2 to 3 leaves it running, 1 to 0 stops it.
        var wasShown = notificationBubbleObject.Node.Active;
        notificationBubbleObject.Count = count;
        if (wasShown == count > 0)
            return;
        channelIconAnim?.Kill();
        // A pulse can be stopped halfway, which would leave the icon enlarged.
        channelIcon.Scale(1);
        channelIconAnim = count > 0 ? channelIcon.Node.TweenScale(1.15f, 0.5f).SetLoops(-1, LoopType.Yoyo) : null;
    }

    protected override void OnAttached() => Node.AddChild(content = Build().Hidden());

    protected override void OnStarted() =>
        WhileAlive(
            ChatManager
                .Instance.GetChatChannel(ChatChannel.Type.Alliance)
                .UnreadMessagesCount.SubscribeGuarded(UpdateNotificationBubble)
        );

    protected override void OnEnabled()
    {
        base.OnEnabled();
        WhileEnabled(Screen.Resized.Subscribe(FitPages));
    }

    private void FitPages() => Invoke(UpdateLayout, 0);

    /// <summary>
    /// Ignores a page outside the list. The duration carries on the drag's speed within 0.3 to 1
    /// second: for 300 units, a speed of 600 gives 0.5, 3000 gives 0.1 and so 0.3, and 200 gives 1.
    /// </summary>
    private void TurnTo(int screen)
    {
        if (screen < 0 || screen >= screens.Count)
            return;
        var distance = Math.Abs(childSize * screen - Position);
        var duration = dragVelocity > distance / maxDuration ? distance / dragVelocity : maxDuration;
        StartPageChange(screen, Math.Max(minDuration, duration));
    }

    /// <summary>
    /// One change at a time. Momentum is stopped and input shut off, so that nothing but the tween
    /// moves the pages until EndPageChange or StopPageChange gives input back.
    /// </summary>
    private void StartPageChange(int screen, float duration)
    {
        if (IsChangingPage)
            return;
        targetScreen = screen;
        _scroll.StopMoving();
        _scroll.Interactable = false;
        _pageChange = Tween
            .To(() => Position, x => Position = x, childSize * screen, duration)
            .SetEase(Ease.Linear)
            .OnComplete(EndPageChange);
    }

    private void EndPageChange()
    {
        // A page that only glided back was active already, so its channel is not announced again.
        if (targetScreen != currentScreen)
        {
            currentScreen = targetScreen;
            ActivateScreenInView();
        }
        RestOnCurrentScreen();
        _scroll.Interactable = true;
    }

    /// <summary>
    /// Leaves currentScreen as it was, so a change broken off before its end counts as not made.
    /// </summary>
    private void StopPageChange()
    {
        _pageChange?.Kill();
        _scroll.Interactable = true;
    }

    private void RestOnCurrentScreen() => Position = childSize * currentScreen;

    private void ActivateScreenInView()
    {
        var shown = screens[currentScreen];
        screens.ForEach(screen => screen.SetAsActive(screen == shown));
        ChatManager.Instance.CurrentActiveChatChannel = shown.type;
        OnScreenActive?.Invoke(shown.type);
        indicators.ForEach(dot =>
            dot.SetIndicatorColor(dot.type == shown.type ? indicatorActiveColor : indicatorInactiveColor)
        );
        channelIcon.SpriteName = shown.channelIconSprite;
    }
}
