/*
 * Builds the window's tabs, lists and writing line. Each tab's events switch its own
 * ChatFullScreen, and making that active starts its loading. The tabs share one ToggleGroup, and
 * the lists share the pool under objectPoolRoot.
 */
namespace tovo.UI;

public sealed partial class ChatFullWindow
{
    private readonly ToggleGroup _tabs = new();
    private readonly Node _lists = Ui.Stack().Grow();
    /// <summary>
    /// Hidden parent for returned views, kept in the window so that any of its lists can take them
    /// up again.
    /// </summary>
    private readonly Node objectPoolRoot = new Node("Pool").Hidden();
    private TextField messageInput = null!;

    private Node Build()
    {
        messageInput = Theme.Field("ChatPlaceholder", limit: LongestLine).Named("Chat Input").Grow();
        messageInput.Submitted.Add(_ => SubmitTextChatMessage());
        var language = new ChatFullTabButtonLanguage();
        var changeLanguage = Theme.CardRow(
            Theme.Icon("chat_translate", 72),
            language.changeLanguageLabel.Grow(),
            Theme.Button("ChatChangeLanguage", tone: Tone.Blue).Small().Node.Add<OpenChangeLanguage>()
        );
        return Theme
            .Screen(
                "ChatTitle",
                Hide,
                Theme.TabBar(
                    Tab(new ChatFullTabButtonAlliance(), "AllianceUppercase", "icon_alliance"),
                    Tab(new ChatFullTabButton(ChatChannel.Type.Kingdom), "KingdomUppercase", "icon_castle"),
                    Tab(language, "ChatLanguage", "chat_translate", changeLanguage)
                ),
                _lists,
                Theme.Footer(messageInput, SendButton.Create(SubmitTextChatMessage))
            )
            .With(objectPoolRoot);
    }

    /// <summary>
    /// The list starts hidden. The handlers are attached before the button joins its node, because
    /// its OnEnabled may turn the toggle on and the list must already be listening.
    /// </summary>
    private Node Tab(ChatFullTabButton button, string term, string icon, Node? heading = null)
    {
        var list = new Node($"{button.type} Chat", _lists).Hidden().Add(new ChatFullScreen(button.type, this, heading));
        button.OnScreenEnabled += _ => list.Show = true;
        button.OnScreenDisabled += () => list.Show = false;
        return Theme.Tab(term, icon, _tabs).Node.Add(button);
    }
}
