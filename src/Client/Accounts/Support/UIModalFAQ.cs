/*
 * Shows one question with its answer in a scrollable popup. The screen is opened through the
 * ScreenManager first and then given its texts by Show. Disabling it empties both texts and
 * scrolls back, so that the next question starts at the top.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.MODAL_FAQ, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIModalFAQ : SimpleTweenScreen
{
    private Label _questionLabel = null!;
    private Label _answerLabel = null!;
    private ScrollView _scrollRect = null!;

    public void Show(string question, string answer) => (_questionLabel.Text, _answerLabel.Text) = (question, answer);

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("FrequentlyAskedQuestionsSubtitle"),
            Close,
            _questionLabel = Theme.Heading().Centered(),
            _scrollRect = Theme.List(Theme.Advice(_answerLabel = Theme.Body()))
        );

    protected override void OnDisabled() => Clear();

    private void Clear()
    {
        Show("", "");
        _scrollRect.StopMoving();
        _scrollRect.ScrollToStart();
    }
}
