/*
 * Shows one question with its answer in a scrolling dialog. ShowFAQ fills the labels before it
 * shows the window, and enabling the view then starts Reveal, which hides the answer behind a
 * loading caption for a moment and fades it in.
 */
namespace tovo.Accounts;

/// <summary>One answer as a window, which <see cref="UIModalFAQ"/> has replaced.</summary>
public sealed class UIFAQOverlay : View
{
    private Label questionLabel = null!;
    private Label answerLabel = null!;
    private Label loadingLabel = null!;
    private ScrollView scrollView = null!;

    public void ShowFAQ(string question, string answer)
    {
        (questionLabel.Text, answerLabel.Text) = (question, answer);
        UIWindow.Show(Node, hideLauncherWindow: false);
    }

    protected override Node Build() =>
        Theme.Dialog(
            "FrequentlyAskedQuestionsSubtitle",
            UIWindow.GoBack,
            questionLabel = Theme.Heading().Centered(),
            scrollView = Theme.List(
                Theme
                    .Advice(answerLabel = Theme.Body())
                    .With(
                        loadingLabel = Theme
                            .Caption()
                            .Worded(() => Localization.Get("LoadingGame") + "...")
                            .Anchor(Align.Center)
                    )
            )
        );

    protected override void OnEnabled() => StartRoutine(Reveal());

    /// <summary>
    /// Clears both texts, so the window does not reopen with the last answer; ShowFAQ has to set
    /// them for each showing.
    /// </summary>
    protected override void OnDisabled() => questionLabel.Text = answerLabel.Text = "";

    private IEnumerator Reveal()
    {
        loadingLabel.SetActive(true);
        scrollView.ScrollToStart();
        // The answer is made transparent rather than inactive. It stays so for 0.3 seconds and is
        // fully visible about 0.4 seconds after the start.
        answerLabel.Opacity(0);
        yield return Wait.Seconds(0.3);
        loadingLabel.SetActive(false);
        answerLabel.Fade(1, 0.1f);
    }
}
