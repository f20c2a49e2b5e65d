/*
 * Builds the chat strip: an icon with a badge that opens the full chat, a sideways scroll view of
 * pages and a dot for each page. Build fills screens first, because the pages in the scroll view
 * and the dots both come from that list. It keeps the parts in fields for the rest of the class to
 * update.
 */
namespace tovo.UI;

public sealed partial class ChatPreviewWindow
{
    private static readonly Color indicatorActiveColor = Palette.BrightGold;
    private static readonly Color indicatorInactiveColor = Palette.Mist.WithAlpha(0.45f);

    private Node content = null!;
    private Image channelIcon = null!;
    private CounterBadge notificationBubbleObject = null!;
    private ScrollView _scroll = null!;
    private List<ChatPreviewIndicator> indicators = [];

    private Node Build()
    {
        screens =
        [
            Page(new ChatPreviewScreenAlliance()),
            Page(new ChatPreviewScreen(ChatChannel.Type.Kingdom, "icon_castle", "ChatLoadingKingdom")),
            Page(new ChatPreviewScreenLanguage()),
        ];
        // ConvertAll keeps the order, so the dot at an index stands for the page at the same
        // index, and a new page gets its dot without further code.
        indicators = screens.ConvertAll(screen => new Node("Dot").Add(new ChatPreviewIndicator(screen.type)));
        // The drag helper looks for the strip among its parents and passes drags and wheel turns
        // to it, so the scroll view has to stay below the strip's node.
        _scroll = Node.With<ChatPreviewDragHelper>("Chat Pages")
            .With(Ui.Row().EqualHeights().With(screens))
            .Clip()
            .Fill();
        (_scroll.Horizontal, _scroll.Vertical) = (true, false);
        var icon = Ui.Stack(
            channelIcon = Theme.Icon("icon_chat", 68),
            notificationBubbleObject = Theme.Badge().Offset(14, 22)
        );
        return Ui.Row(
                Theme.SmallGap,
                icon.Width(72).OnTap(OpenFullChat).Named("Open Chat"),
                _scroll,
                Ui.Row(6).With(indicators).Align(Align.Center)
            )
            .EqualHeights()
            .Pad(16, 8, 20, 10)
            .Background("hud_panel");
    }

    private static ChatPreviewScreen Page(ChatPreviewScreen screen) => new Node("Page").Add(screen);
}
