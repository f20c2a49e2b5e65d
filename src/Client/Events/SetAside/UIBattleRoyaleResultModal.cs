/*
 * Shows the position and points of an arena match, in texts made by
 * UIBattleRoyaleEndScreen.ResultText. SetInfo writes to labels that Build creates, so the view
 * must be built before it is called.
 */
namespace tovo.Events;

/// <summary>The older twin of <see cref="UIBattleRoyaleEndScreen"/>.</summary>
public sealed class UIBattleRoyaleResultModal : View
{
    private Label title = null!;
    private Label subject = null!;

    public void SetInfo(int position, int points)
    {
        title.Text = UIBattleRoyaleEndScreen.ResultText("ArenaMatchResultsPopupTitle", position, $"{points}");
        subject.Text = UIBattleRoyaleEndScreen.ResultText("ArenaMatchResultsPopupText", position, $"{points}");
    }

    protected override Node Build() =>
        Theme.DialogBox(
            title = Theme.Title(),
            UIModal.Instance.HideLast,
            Theme.Banner("event_banner_royale"),
            subject = Theme.Body().Centered()
        );
}
