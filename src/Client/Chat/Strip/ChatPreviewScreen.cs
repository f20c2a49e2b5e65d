namespace tovo.UI;

/// <summary>One page of the chat strip.</summary>
public class ChatPreviewScreen(ChatChannel.Type type, string icon, string loadingTerm) : ChatChannelListener(type)
{
    private const int maxMessagesInPreview = 2;
    private const float loadingAnimDurationInSeconds = 1;

    /// <summary>Of average width: the widest letter would cut ordinary lines far short of the strip's end.</summary>
    private const char testChar = 'n';

    private readonly Label textDisplay = Theme
        .Body()
        .FontSize(28)
        .Tint(Palette.Cream)
        .Ellipsis(0)
        .TextAlign(Align.Left);

    public event Action? OnLoadingAnimationDone;

    public string channelIconSprite { get; } = icon;
    public int messageMaxCharacterLimit { get; set; } = 40;

    protected Label loader { get; } = Theme.Caption(loadingTerm).Tint(Palette.Mist).OneLine().TextAlign(Align.Left);

    /// <summary>How many letters of a message fit on a line.</summary>
    public int GetMaxCharacters()
    {
        const int Sample = 10;
        var filling = (int)MathF.Ceiling(Widget.Width * Sample / Shape(new string(testChar, Sample)).Width);
        return Math.Max(Sample + 1, filling) - 3;
    }

    public void RefreshChatText()
    {
        var history = Channel.GetHistory(addTemplate: true);
        // A line that wraps pushes the older one out at the top.
        textDisplay.Anchor(history.Count < maxMessagesInPreview ? Align.Left : Align.BottomLeft).FillWidth();
        textDisplay.Text = CreatePreviewMessage(history);
    }

    public string CreatePreviewMessage(IReadOnlyList<ChatMessage> history) =>
        string.Join('\n', history.TakeLast(maxMessagesInPreview).Select(OnOneLine));

    public virtual void SetAsActive(bool active)
    {
        if (active)
            StartAnimation();
        else
            ResetView();
    }

    public virtual void StartAnimation()
    {
        ResetView();
        StartRoutine(Load());
    }

    public void ResetView()
    {
        StopAllRoutines();
        loader.SetActive(true);
        textDisplay.Node.KillTweens();
        textDisplay.Opacity(0).Hidden().Text = "";
    }

    public virtual void OnClick() => WindowGameOverlay.Instance.ShowChatFullWindow();

    protected override void OnNewChatMessage(ChatMessage msg) => RefreshIfInView();

    protected override void OnAttached() => this.With(loader, textDisplay).OnTap(OnClick);

    protected override void OnCreated()
    {
        base.OnCreated();
        WhileAlive(GameManager.BlockUserEvent.Subscribe(OnBlockChanged));
        WhileAlive(GameManager.UnblockUserEvent.Subscribe(OnBlockChanged));
        // The adviser who speaks where nobody else has goes with the side.
        WhileAlive(GameManager.OnRefreshUser.Subscribe(RefreshIfInView));
    }

    /// <summary>The limit counts neither the sender's name nor wide letters, so a line may need further shortening.</summary>
    private string OnOneLine(ChatMessage message)
    {
        const int Step = 3;
        for (var limit = messageMaxCharacterLimit; ; )
        {
            var line = message.GetPreviewString(limit);
            var shaped = Shape(line);
            if (limit <= Step || shaped.Width <= Widget.Width)
                return line;
            var excess = (int)(shaped.PlainText.Length * (1 - Widget.Width / shaped.Width));
            limit = Math.Max(Step, limit - Math.Max(Step, excess));
        }
    }

    private TextLayout Shape(string text) => new(text, textDisplay.Style);

    private void OnBlockChanged(int userId) => RefreshIfInView();

    // A page that comes into view writes its text then.
    private void RefreshIfInView()
    {
        if (textDisplay.Node.Active)
            RefreshChatText();
    }

    private IEnumerator Load()
    {
        yield return Wait.Seconds(loadingAnimDurationInSeconds);
        yield return Wait.While(() => Channel.ChannelStatus == ChatChannel.Status.Connecting);
        loader.SetActive(false);
        textDisplay.Hidden(false).Fade(1, 0.3f);
        OnLoadingAnimationDone?.Invoke();
        RefreshChatText();
    }
}
