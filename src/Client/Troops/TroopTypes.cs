/*
 * Numbers the kinds of troop from 1 to 4 and builds localization keys from kind, tier and suffix.
 * Single texts are looked up at each call, while the list of kind names is kept until RefreshNames
 * translates it again.
 */
namespace tovo.Troops;

/// <summary>The four kinds of troop, and their names by tier.</summary>
public static class TroopTypes
{
    public const int INFANTRY = 1;
    public const int RANGED = 2;
    public const int CAVALRY = 3;
    public const int SIEGE = 4;

    private const int NamedTiers = 5;

    /// <summary>
    /// Indexed by kind, with an empty entry for 0. It must stay above names, whose initializer
    /// reads it: static fields are initialized in textual order.
    /// </summary>
    private static readonly string[] KindTerms = ["", "InfantryTroops", "RangedTroops", "CavalryTroops", "SiegeTroops"];

    public static string[] names { get; private set; } = TranslateNames();

    public static void RefreshNames() => names = TranslateNames();

    public static string GetNameFromTierAndType(long tier, long type) => TierText(tier, type, "");

    /// <summary>The tier of the troop with this name in the current language; 0 for none.</summary>
    public static int GetTierFromName(string localizedName) =>
        Enumerable
            .Range(1, NamedTiers)
            .FirstOrDefault(tier =>
                Enumerable.Range(INFANTRY, SIEGE).Any(type => GetNameFromTierAndType(tier, type) == localizedName)
            );

    internal static string KindTerm(int type) => KindTerms.EntryOrEmpty(type);

    /// <summary>
    /// Kind 1, tier 2 and "Description" give the key "InfantryTroopsTier2Description". An unknown
    /// kind gives an empty text; the tier is not checked.
    /// </summary>
    internal static string TierText(long tier, long type, string suffix) =>
        type is >= INFANTRY and <= SIEGE ? Localization.Get($"{KindTerms[type]}Tier{tier}{suffix}") : "";

    private static string[] TranslateNames() => TypeTable.Translate(KindTerms.Length, KindTerm);
}
