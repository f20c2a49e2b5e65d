/*
 * Shows one question as a clickable row and keeps its answer unseen until a click passes both to
 * the UIModalFAQ screen, so Set has to be called before the row is of use.
 */
namespace tovo.Accounts;

/// <summary>A question, which opens its answer.</summary>
public class UIFaqQuestionItem : View
{
    private Label _question = null!;
    private string _answer = "";

    public void Set(string question, string answer) => (_question.Text, _answer) = (question, answer);

    public virtual void ShowFAQOverlay() =>
        GameManager.Instance.ScreenManager.Show<UIModalFAQ>().Show(_question.Text, _answer);

    protected override Node Build() =>
        Theme
            .CardRow(Theme.Icon("icon_question"), _question = Theme.Body().Grow(), Theme.Icon("arrow_right", 48))
            .OnClick(ShowFAQOverlay);
}
