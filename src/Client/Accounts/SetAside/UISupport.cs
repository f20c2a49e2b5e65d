namespace tovo.Accounts;

/// <summary>The contact page inside the more menu's frame, which <see cref="UIWindowSupport"/> has replaced.</summary>
public sealed class UISupport : ContactPage
{
    public override void OnUpdateFrequentlyAskedQuestions(JsonArray faqArray)
    {
        base.OnUpdateFrequentlyAskedQuestions(faqArray);
        GameManager.Instance.UnBlockUI();
    }

    protected override UIFaqQuestionItem AddQuestion() => Node.With<UIFrequentlyAskedQuestion>();

    protected override void OnEnabled()
    {
        UIMoreWindows.SetTitle("ContactPageTitle");
        base.OnEnabled();
    }
}
