/*
 * Keeps the set of perks in force and translates the server's perk names into Type values. Add and
 * Remove pass their JSON through KnownPerks, which drops names that Type lacks, so none never
 * enters the set. The static helpers need no instance and give the matching name or icon.
 */
namespace tovo.Store;

/// <summary>The privileges that the player's subscriptions grant while they run.</summary>
public class Perks
{
    public enum Type
    {
        none,
        secondBuilder,
    }

    private readonly HashSet<Type> availablePerks = [];

    public void Clear() => availablePerks.Clear();

    public void Add(JsonArray? perks) => availablePerks.UnionWith(KnownPerks(perks));

    public void Remove(JsonArray? perks) => availablePerks.ExceptWith(KnownPerks(perks));

    /// <summary>
    /// An unknown name becomes none, which the set never holds, so the answer is false.
    /// </summary>
    public bool IsPerkAvailable(string name) => availablePerks.Contains(GetType(name));

    /// <summary>
    /// Compares exact names, case included; GetType relies on this test because Enum.Parse throws
    /// on an unknown name.
    /// </summary>
    public static bool IsPerk(string name) => Enum.IsDefined(typeof(Type), FormatString(name));

    public static Type GetType(string name) => IsPerk(name) ? Enum.Parse<Type>(FormatString(name)) : Type.none;

    /// <summary>
    /// A plain cast without a check: 1 gives secondBuilder, while 7 gives a value that has no name.
    /// </summary>
    public static Type GetPerkType(int number) => (Type)number;

    public static string GetPerkLocalizedName(string name) =>
        GetType(name) == Type.secondBuilder ? Localization.Get("2ndBuilderName") : "";

    public static string GetPerkSpriteName(Type type) => type == Type.secondBuilder ? "second_construction_icon" : "";

    public static string FormatString(string text) => text.Trim('"');

    // A newer server may name perks that this client has never heard of.
    private static IEnumerable<Type> KnownPerks(JsonArray? perks) =>
        perks.Elements().Select(perk => GetType(perk.AsText())).Where(type => type != Type.none);
}
