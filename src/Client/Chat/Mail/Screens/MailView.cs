namespace tovo.Chat;

/// <summary>The views of the mail window, each built on its first use.</summary>
public sealed class MailView(Node holder)
{
    public UIInbox inbox => field ??= Add<UIInbox>();
    public UIConversation conversation => field ??= Add<UIConversation>();
    public UICompose compose => field ??= Add<UICompose>();
    public UIReports reports => field ??= Add<UIReports>();

    /// <summary>A whole page, over the window.</summary>
    public UIReportDetails reportDetails => GameManager.Instance.uiScripts.uiReportDetails;

    public void HideAllBut(Node? shown)
    {
        foreach (var view in holder.Children.Where(view => view != shown).ToList())
            view.SetActive(false);
    }

    private T Add<T>()
        where T : Component, new() => Node.With<T>().Hidden().In(holder);
}
