/*
 * Builds translation terms and sprite names from a base name, a token source and a season. The
 * public methods choose the pieces, the private helpers spell the season, and Translate looks up
 * the finished term. Spelling is the point to watch: some terms capitalise the season, others use
 * the enum's own form, and sprites mostly use lower case. A changed helper therefore changes the
 * keys of several methods at once.
 */
namespace tovo.Events;

/// <summary>How terms and sprite names change with the season. A term without a text gives the empty string.</summary>
public static partial class SpecialEventHandler
{
    private const string SubtitleTerm = "ShopEventCurrencyReceivedReportSubtitle";

    public static string GetTermTranslation(string baseText, SpecialEventType type)
    {
        // Only these two names in these two seasons go without a suffix: "Monster" in winter stays
        // "Monster", while "ShopEventTitle" becomes "ShopEventTitleWinter".
        var keepsItsName =
            baseText is "Monster" or "MonsterFort" && type is SpecialEventType.winter or SpecialEventType.easter;
        return Translate(keepsItsName ? baseText : baseText + UpperName(type));
    }

    /// <summary>
    /// The season keeps the enum's spelling here, so source "Gather" in winter ends the term with
    /// "Gatherwinter", not "GatherWinter".
    /// </summary>
    public static string GetTermTranslation(string baseText, string source, SpecialEventType type) =>
        Translate(baseText + source + Name(type));

    /// <summary>
    /// "Dynamic" follows the season here, whereas GetShopEventReportSubtitle builds its dynamic
    /// term without a season.
    /// </summary>
    public static string GetDynamicTermTranslation(string baseText, string source, SpecialEventType type) =>
        Translate(baseText + source + Name(type) + "Dynamic");

    public static string GetMonsterName(SpecialEventType type) => GetTermTranslation("Monster", type);

    public static string GetMonsterFortName(SpecialEventType type) => GetTermTranslation("MonsterFort", type);

    /// <summary>
    /// UIShopEventPicker wraps this into a sprite name: winter gives "shop_event_winter_icon", and
    /// None gives "shop_event_icon".
    /// </summary>
    public static string GetEventShopTypeName(SpecialEventType type) =>
        type == SpecialEventType.None ? "event" : $"event_{type}";

    /// <summary>Whether the texts of this token source name a seasonal monster.</summary>
    public static bool HasSpecialSuffix(string sourceType) =>
        sourceType is "defeatMonster" or "defeatMonsters" or "defeatFort" or "rallyMonsters";

    /// <summary>
    /// The result is the exact text to search for in a translation, and UIShopEventSourceRow also
    /// switches on it, so a changed placeholder has to change there and in the translations.
    /// </summary>
    public static string GetReplacementKeyMonster(string sourceType) =>
        NamesFort(sourceType) ? "{MONSTER_FORT}"
        : NamesMonster(sourceType) ? "{MONSTER}"
        : "";

    public static string GetGenericMonster(string sourceType, SpecialEventType type) =>
        NamesMonster(sourceType) ? GetMonsterName(type)
        : NamesFort(sourceType) ? GetMonsterFortName(type)
        : "";

    public static string GetReportSpriteName(SpecialEventType type, MonsterCacheResource.MonsterType monsterType) =>
        GetReportSpriteName(
            type,
            monsterType switch
            {
                MonsterCacheResource.MonsterType.Wraith => "wraith_monster",
                MonsterCacheResource.MonsterType.Ogre => "ogre_monster",
                MonsterCacheResource.MonsterType.Dragon => "dragon_monster",
                _ => "",
            }
        );

    /// <summary>
    /// Report sprites carry the season in front, as in "winter_ogre_monster"; Seasonal puts it at
    /// the end.
    /// </summary>
    public static string GetReportSpriteName(SpecialEventType type, string spriteName) =>
        type == SpecialEventType.None ? spriteName : $"{LowerName(type)}_{spriteName}";

    /// <summary>
    /// The whole name is put in lower case before the season is added: Rare in winter gives
    /// "shop_event_currency_rare_winter".
    /// </summary>
    public static string GetTokenSpriteName(TokenType tokenType, SpecialEventType type) =>
        Seasonal($"shop_event_currency_{tokenType}".ToLowerInvariant(), type);

    public static string GetTokenTitle(TokenType tokenType, SpecialEventType type) =>
        TokenText(tokenType, "Title", type);

    public static string GetTokenDescription(TokenType tokenType, SpecialEventType type) =>
        TokenText(tokenType, "Description", type);

    /// <summary>
    /// Without a given season, the one that GameManager holds at the moment of the call applies.
    /// </summary>
    public static string GetMapFortSprite(SpecialEventType? type = null) =>
        Seasonal("BanditsOutpost", type ?? GameManager.Instance.SpecialEventType);

    public static string GetShopEventReportSubtitle(string source, SpecialEventType type, string tokenTitle)
    {
        var placeholder = GetReplacementKeyMonster(source);
        // A source without a monster has a term for each season. One with a monster shares a
        // single term across seasons, and the season enters through the monster's name.
        var text =
            placeholder.Length == 0
                ? GetTermTranslation(SubtitleTerm, source, type)
                : Translate(SubtitleTerm + source + "Dynamic").Replace(placeholder, GetGenericMonster(source, type));
        return text.Replace("{CURRENCY_COMMON}", tokenTitle);
    }

    public static string GetShopEventReportTitle(Item? common, Item? rare)
    {
        if (common == null && rare == null)
            return "";
        // The comma goes in front of the rare title only when both tokens are present, so a lone
        // token has none.
        var separator = common != null && rare != null ? ", " : "";
        // A missing token gives a null title, which Replace treats as removing the placeholder.
        return Translate("ShopEventCurrencyReceivedReportTitle")
            .Replace("{AMOUNT_COMMON}", Amount(common))
            .Replace("{CURRENCY_COMMON}", common?.GetTitle())
            .Replace("{AMOUNT_RARE}", Amount(rare))
            .Replace("{CURRENCY_RARE}", separator + rare?.GetTitle());

        // The space belongs to the number, so a missing token leaves no gap behind.
        static string Amount(Item? token) => token == null ? "" : " " + Utils.FormatCount(token.Amount);
    }

    /// <summary>
    /// The match is on part of the name and with case: "DefeatMonsters" counts, "defeatMonsters"
    /// does not. HasSpecialSuffix, in contrast, expects the uncapitalised names.
    /// </summary>
    private static bool NamesMonster(string source) => source.Contains("DefeatMonster");

    /// <summary>
    /// Rallies count as forts, so "RallyMonsters" gets the fort's placeholder and name.
    /// </summary>
    private static bool NamesFort(string source) => source.Contains("RallyMonster") || source.Contains("DefeatFort");

    /// <summary>
    /// The terms say "Valuable" for Rare: its title in winter is
    /// "ShopEventCurrencyValuableTitleWinter". Other kinds use the "Common" terms.
    /// </summary>
    private static string TokenText(TokenType tokenType, string part, SpecialEventType type) =>
        GetTermTranslation($"ShopEventCurrency{(tokenType == TokenType.Rare ? "Valuable" : "Common")}{part}", type);

    private static string Seasonal(string sprite, SpecialEventType type) =>
        type == SpecialEventType.None ? sprite : $"{sprite}_{LowerName(type)}";

    private static string Name(SpecialEventType type) => type == SpecialEventType.None ? "" : $"{type}";

    private static string UpperName(SpecialEventType type) => Utils.UppercaseFirst(Name(type));

    /// <summary>
    /// None would come out as "none", so callers have to test for it first.
    /// </summary>
    private static string LowerName(SpecialEventType type) => $"{type}".ToLowerInvariant();

    private static string Translate(string term) => Localization.GetOrEmpty(term);
}
