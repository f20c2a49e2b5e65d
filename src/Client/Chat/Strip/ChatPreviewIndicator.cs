namespace tovo.UI;

/// <summary>The dot that stands for one page of the chat strip.</summary>
public sealed class ChatPreviewIndicator(ChatChannel.Type type) : View
{
    private readonly Image _dot = Ui.Box(Color.White, 6).Size(12);

    public ChatChannel.Type type { get; } = type;

    public void SetIndicatorColor(Color color) => _dot.Color = color;

    protected override Node Build() => _dot;
}
