namespace tovo.Chat;

public sealed class LanguageChat() : ChatChannel(Type.Language)
{
    /// <summary>The system's language, which is the first choice, may be one that has no term.</summary>
    public static string NameOf(string language) => Localization.TryGet(language, out var name) ? name : language;

    public override string GetChannelLocalizedName() => NameOf(Game.Instance.ActiveLanguageChat);

    protected override void SetGameChannelId() => gameChannelId = Game.Instance.SelectedLanguageChat;
}
