/*
 * Keeps the player's choice of language chat in the preferences and the unread counts of the mail
 * in observable properties. The plain integers write through to those properties, so either way of
 * access sees the same value. The language is checked against LanguageChatNames on each read, and
 * that read may itself save a new choice.
 */
namespace tovo.Core;

public partial class Game
{
    private const string LanguageChatKey = "selectedLanguageChat";
    private const string LanguageChatPrefix = "language_";

    // csharpier-ignore
    public IReadOnlyList<string> LanguageChatNames { get; } =
    [
        "Afrikaans", "Arabic", "Basque", "Belarusian", "Catalan", "Chinese", "Czech", "Danish", "Dutch", "English",
        "Estonian", "Faroese", "Finnish", "French", "German", "Greek", "Hebrew", "Icelandic", "Indonesian", "Italian",
        "Japanese", "Korean", "Latvian", "Lithuanian", "Norwegian", "Polish", "Portuguese", "Romanian", "Russian",
        "SerboCroatian", "Slovak", "Slovenian", "Spanish", "Swedish", "Thai", "Turkish", "Ukrainian", "Vietnamese",
        "ChineseSimplified", "ChineseTraditional", "Hungarian",
    ];

    public ReactiveProperty<int> UnreadConversationsProperty { get; } = new();
    public ReactiveProperty<int> UnreadReportsProperty { get; } = new();
    public ReactiveProperty<int> UnreadSystemMessagesProperty { get; } = new();

    public int UnreadConversations
    {
        get => UnreadConversationsProperty.Value;
        set => UnreadConversationsProperty.Value = value;
    }

    public int UnreadReports
    {
        get => UnreadReportsProperty.Value;
        set => UnreadReportsProperty.Value = value;
    }

    public int UnreadSystemMessages
    {
        get => UnreadSystemMessagesProperty.Value;
        set => UnreadSystemMessagesProperty.Value = value;
    }

    /// <summary>
    /// Computed on each read; GameManager sends it out through UpdateUnreadMessages.
    /// </summary>
    public int UnreadTotal => UnreadConversations + UnreadReports + UnreadSystemMessages;

    /// <summary>Reads as the channel's id, "language_French", but is set with the bare name, "French".</summary>
    public string SelectedLanguageChat
    {
        get
        {
            // A stored name that the list lacks is replaced and saved before it is returned. A
            // system language of French stores "language_French"; Hindi, which is not listed,
            // stores "language_English".
            if (!LanguageChatNames.Contains(Preferences.GetString(LanguageChatKey).Replace(LanguageChatPrefix, "")))
                SelectedLanguageChat =
                    LanguageChatNames.FirstOrDefault(name => name == PhoneServices.Current.Device.SystemLanguage)
                    ?? "English";
            return Preferences.GetString(LanguageChatKey);
        }
        set
        {
            // The value must be the bare name. The getter's result would get the prefix twice and
            // still pass the check there, since Replace strips both.
            Preferences.SetString(LanguageChatKey, LanguageChatPrefix + value);
            Preferences.Save();
        }
    }

    public string ActiveLanguageChat => SelectedLanguageChat.Replace(LanguageChatPrefix, "");

    private void ResetMail() => UnreadConversations = UnreadReports = UnreadSystemMessages = 0;
}
