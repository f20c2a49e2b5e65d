/*
 * Builds the scrolling list of contact rows and, below it, the frequently asked questions. Each
 * opening requests the questions and listens for the signal that brings them; the handler then
 * rebuilds the grid. Derived classes supply the question item through AddQuestion and may add a
 * community row. Closing empties the grid and returns the list to its start.
 */
namespace tovo.Accounts;

/// <summary>The ways to write to the support, over the server's list of questions: the content of both contact screens.</summary>
public abstract class ContactPage : View
{
    private ScrollView _scrollRect = null!;
    private Node _faqTitle = null!;
    private Node _faqGrid = null!;

    public virtual void OnUpdateFrequentlyAskedQuestions(JsonArray faqArray)
    {
        // A page that was closed and opened again hears two replies.
        _faqGrid.DestroyChildren();
        foreach (var entry in faqArray)
            AddQuestion().In(_faqGrid).Set(PlayerText.Read(entry, "question"), PlayerText.Read(entry, "answer"));
        // An empty reply hides the heading as well, so that it does not stand over nothing.
        _faqTitle.SetActive(faqArray.Count > 0);
        _faqGrid.SetActive(faqArray.Count > 0);
    }

    protected static Node Way(string icon, string term, string descriptionTerm, Action onClick) =>
        Theme
            .CardRow(
                Theme.Icon(icon, 88),
                Ui.Column(Theme.Strong(term), Theme.Caption(descriptionTerm)).Grow(),
                Theme.Icon("arrow_right", 48)
            )
            .OnClick(onClick)
            .Named(term);

    /// <summary>
    /// Called once for each entry of a reply, so it has to return a new item every time.
    /// </summary>
    protected abstract UIFaqQuestionItem AddQuestion();

    protected virtual Node? BuildCommunity() => null;

    protected override Node Build() =>
        _scrollRect = Theme.List(
            Theme.Banner("support_desk", height: 340),
            Theme.Section("ContactPageSubtitle"),
            Mail("icon_coin", SupportMail.Payments, "ContactPaymentIssuesDescription"),
            Mail("icon_key", SupportMail.LostAccount, "ContactLostAccountDescription"),
            Mail("icon_bug", SupportMail.Bug, "ContactReportBugDescription"),
            Mail("icon_edit", SupportMail.Feedback, "ContactFeedbackDescription"),
            BuildCommunity(),
            _faqTitle = Theme.Section("FrequentlyAskedQuestionsSubtitle").Hidden(),
            _faqGrid = Ui.Column(Theme.SmallGap)
        );

    protected override void OnEnabled()
    {
        // The questions arrive through the signal, not as a result. The request goes out before
        // the subscription, so this order relies on the reply not arriving within the call.
        GameManager.Instance.GetFrequentlyAskedQuestions();
        WhileEnabled(GameManager.UpdateFrequentlyAskedQuestions.Subscribe(OnUpdateFrequentlyAskedQuestions));
    }

    protected override void OnDisabled()
    {
        // Clear works on child nodes and the scroll view, so it is left out while the game shuts
        // down.
        if (!GameManager.isShuttingDown)
            Clear();
    }

    /// <summary>
    /// The subject is a text key with two uses: the label of the row and the subject of the letter.
    /// </summary>
    private static Node Mail(string icon, string subject, string descriptionTerm) =>
        Way(icon, subject, descriptionTerm, () => SupportMail.SendSupportMail(subject));

    private void Clear()
    {
        _faqGrid.DestroyChildren();
        // Stopped first, since leftover motion could carry the list away from its start again.
        _scrollRect.StopMoving();
        _scrollRect.ScrollToStart();
    }
}
