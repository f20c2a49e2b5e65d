/*
 * Builds the bubble: the portrait with its VIP pill, and beside it the sender, title and text. A
 * subclass calls Bubble from its own Build to put a node next to the text or under it. The nodes
 * kept in fields here are filled by SetData in the other half of the class.
 */
namespace tovo.UI;

public partial class UITextChatMessage
{
    private readonly Label sender = Theme.Body().FontSize(30).Ellipsis().Grow();
    private readonly Label body = Theme.Body().Ellipsis(0).Grow();
    private readonly Label date = Theme.Caption().OneLine();
    private readonly Label titleLabel = Theme.Caption().Bold().OneLine();
    private readonly Label VipLabel = Theme.Strong().FontSize(28).Tint(Palette.BrightGold).OneLine();
    private Image avatar = null!;
    private Node background = null!;
    private Node _vip = null!;
    private ChatCoordinates _link = null!;

    protected override Node Build() => Bubble(beside: null, below: null);

    /// <summary>
    /// Both arguments may be null, as in the plain text view.
    /// </summary>
    protected Node Bubble(Node? beside, Node? below)
    {
        // Must come before the row below, which takes the handler from _link while the tree is
        // being built.
        _link = body.Node.Add<ChatCoordinates>();
        _vip = Theme.Pill(VipLabel).Pad(12, 0).MinHeight(40).MaxWidth(124).Anchor(Align.Bottom, 0, -10);
        return Ui.Row(
            Theme.SmallGap,
            Theme
                .Portrait(out avatar, size: 120)
                .With(_vip)
                .OnClick(OnUserClickAvatar)
                .Named("Sender")
                .Align(Align.Top),
            background = Ui.Column(
                    4,
                    Ui.Row(Theme.SmallGap, sender, date),
                    titleLabel,
                    Ui.Row(Theme.SmallGap, body.OnTap(_link.OnClick), beside),
                    below
                )
                .Pad(26, 16, 22, 24)
                .Background("frame_card")
                .Grow()
        );
    }
}
