/*
 * Builds the dialog for a system message: subject and date beside the adviser, the scrolling text
 * with any rewards beneath it, and the buttons. The two buttons are always built; ShowLink and
 * ShowMessage decide which of them a message gets.
 */
namespace tovo.Chat;

public sealed partial class UIMessageOverlay
{
    private Label title = null!;
    private Label body = null!;
    private Label date = null!;
    private Image adviser = null!;
    private Button button = null!;
    private Button claimButton = null!;
    private ScrollView bodyScrollView = null!;
    /// <summary>
    /// Wraps the section heading together with the grid, so that hiding it when there are no
    /// rewards leaves no lone heading.
    /// </summary>
    private Node rewardsHolder = null!;
    private Node itemsGrid = null!;

    protected override Node Build() =>
        Theme.Dialog(
            "MailSystemMessage",
            () => UIWindow.Hide(Node),
            Ui.Row(
                Theme.Gap,
                adviser = Theme.Icon(size: 190),
                Ui.Column(4, title = Theme.Heading().Plain().Ellipsis(2).Shrink(0.7f), date = Theme.Caption()).Grow(),
                Theme.Pressable(Theme.Icon("icon_copy"), CopyMessage).Named("Copy")
            ),
            bodyScrollView = Theme.List(
                Theme.Well(body = Theme.Body().Plain()),
                rewardsHolder = Ui.Column(Theme.SmallGap, Theme.Section("MailEnclosed"), itemsGrid = Ui.Column(8))
            ),
            button = Theme.Button("MailOpenLink", Act, Tone.Blue),
            claimButton = Theme.Button("MailClaim", CollectRewards).Sound(ButtonSound.Type.Reward)
        );

    /// <summary>
    /// Returns a row without a parent; ShowItems places it in the grid.
    /// </summary>
    private static Node RewardRow(Item item, int amount) =>
        Theme.CardRow(
            Theme.Slot(size: 128).Do(slot => slot.Show(item)),
            Theme.Strong(text: item.GetTitle()).Named("Label").Grow(),
            Theme.Heading(text: Utils.FormatCount(amount)).Named("Amount")
        );
}
