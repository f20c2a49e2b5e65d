/*
 * Puts the shared contact page into a full screen of its own, whose nested Page supplies plain
 * question items and adds a row that opens the community chat.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.WINDOW_SUPPORT)]
public sealed class UIWindowSupport : SimpleTweenScreen
{
    protected override Node Build() => Theme.Screen("ContactPageTitle", Close, Node.With<Page>().Grow());

    private sealed class Page : ContactPage
    {
        protected override UIFaqQuestionItem AddQuestion() => Node.With<UIFaqQuestionItem>();

        protected override Node BuildCommunity() =>
            Way("icon_chat", "ContactDiscordButton", "ContactDiscordDescription", OnDiscordButton);

        private static void OnDiscordButton() => Utils.OpenUrl(ZundEnvironment.Instance.CommunityChatUrl);
    }
}
