namespace Zund.LocalServer.Chat;

/// <summary>A room of the chat.</summary>
/// <param name="Id">What clients call it. All kingdoms share one.</param>
public sealed record Channel(string Id, int KingdomId = 0, int AllianceId = 0)
{
    private const string KingdomChannel = "kingdom";
    private const string LanguagePrefix = "language_";
    private const string TopicPrefix = "chat:";

    /// <summary>What its history is saved under.</summary>
    internal string Key => KingdomId > 0 ? $"{Id}_{KingdomId}" : Id;

    public static Channel OfAlliance(int allianceId) => new($"alliance_{allianceId}", AllianceId: allianceId);

    public static Channel OfKingdom(PlayerSummary player) => new(KingdomChannel, KingdomId: player.Castle.KingdomId);

    public static Channel OfLanguage(string name) => new(LanguagePrefix + name);

    /// <summary>Refuses an id that is unknown, or another alliance's.</summary>
    public static Channel For(PlayerSummary player, string id) =>
        id == KingdomChannel ? OfKingdom(player)
        : player.AllianceId > 0 && OfAlliance(player.AllianceId) is var own && id == own.Id ? own
        : IsLanguage(id) ? new(id)
        : throw Refuse("ServerChannelClosed");

    public static Topic TopicOf(string id) => new(TopicPrefix + id);

    /// <summary>The code of the language that lords speak here.</summary>
    public string Language() =>
        ChatTable.Instance.Languages.GetValueOrDefault(Id.Replace(LanguagePrefix, ""), Phrasebook.English);

    /// <summary>Asked for every line: one who has left the alliance or the kingdom hears no more of it.</summary>
    public bool Admits(PlayerSummary player) =>
        (AllianceId == 0 || AllianceId == player.AllianceId)
        && (KingdomId == 0 || KingdomId == player.Castle.KingdomId);

    /// <summary>Each has its history in the save, so nobody may make up more.</summary>
    private static bool IsLanguage(string id) =>
        id.StartsWith(LanguagePrefix, StringComparison.Ordinal)
        && ChatTable.Instance.Languages.ContainsKey(id[LanguagePrefix.Length..]);

    internal static bool IsMadeUp(string key) =>
        key.StartsWith(LanguagePrefix, StringComparison.Ordinal) && !IsLanguage(key);
}
