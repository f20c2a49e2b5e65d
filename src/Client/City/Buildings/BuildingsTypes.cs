/*
 * Defines the building type numbers and derives ids, localisation terms and translated text tables
 * from them. The constants, both enums and the tables must agree, since a type number serves as
 * enum value and as array index. Term builds the localisation key, and Tabulate turns a term
 * function into a table with one entry per type. The translated tables are filled when the class
 * initialises and stay as they are until a Refresh method replaces them.
 */
namespace tovo.City;

/// <summary>The building type numbers, and the text tables indexed by them.</summary>
public static partial class BuildingsTypes
{
    public const int NONE = 0;
    public const int CASTLE = 1;
    public const int WALLS = 2;
    public const int GRAVEYARD = 3;
    public const int STOREHOUSE = 4;
    public const int HOUSE = 5;
    public const int FARM = 6;
    public const int LUMBER_CAMP = 7;
    public const int IRON_MINE = 8;
    public const int QUARRY = 9;
    public const int BARRACKS = 10;
    public const int UNIVERSITY = 11;
    public const int HOSPITAL = 12;
    public const int WATCHTOWER = 13;
    public const int MARKETPLACE = 14;
    public const int GOLD_MINE = 15;
    public const int EMBASSY = 16;
    public const int HALL_OF_WAR = 17;
    public const int BLACK_MARKET = 18;
    public const int TAVERN = 19;
    public const int BUILDERS_HUT = 20;
    public const int ROAD = 21;
    public const int TREE1 = 22;
    public const int TREE2 = 23;

    /// <summary>
    /// The order carries the numbering, and stringId takes its entries from these names, so a new
    /// member must sit at the position of its constant.
    /// </summary>
    public enum BuildingsEnum
    {
        NONE,
        CASTLE,
        WALLS,
        GRAVEYARD,
        STOREHOUSE,
        HOUSE,
        FARM,
        LUMBER_CAMP,
        IRON_MINE,
        QUARRY,
        BARRACKS,
        UNIVERSITY,
        HOSPITAL,
        WATCHTOWER,
        MARKETPLACE,
        GOLD_MINE,
        EMBASSY,
        HALL_OF_WAR,
        BLACK_MARKET,
        TAVERN,
        BUILDERS_HUT,
        ROAD,
        TREE1,
        TREE2,
    }

    /// <summary>The types as quests name them.</summary>
    public enum BuildingsNaming
    {
        /// <summary>
        /// Term casts a type number to this enum and builds the key from the name, so both order
        /// and spelling matter.
        /// </summary>
        none,
        castle,
        walls,
        graveyard,
        storehouse,
        house,
        farm,
        lumberCamp,
        ironMine,
        quarry,
        barracks,
        university,
        hospital,
        watchtower,
        marketplace,
        goldMine,
        embassy,
        hallOfWar,
        blackMarket,
        tavern,
        buildersHut,
        road,
        tree1,
        tree2,
    }

    /// <summary>
    /// Index 0 holds an empty string in place of NONE; index 7 holds "lumber_camp". Keep this field
    /// above the tables below, because static initialisers run in textual order and Tabulate reads
    /// its length.
    /// </summary>
    public static readonly string[] stringId =
    [
        "",
        .. Enum.GetNames<BuildingsEnum>().Skip(1).Select(name => name.ToLowerInvariant()),
    ];

    public static string[] names { get; private set; } = Tabulate(NameTerm);
    public static string[] namesPlural { get; private set; } = Tabulate(PluralTerm);
    public static string[] descriptions { get; private set; } = Tabulate(DescriptionTerm);

    public static bool IsUrban(int type) =>
        type
            is CASTLE
                or WALLS
                or STOREHOUSE
                or HOUSE
                or BARRACKS
                or UNIVERSITY
                or HOSPITAL
                or WATCHTOWER
                or MARKETPLACE
                or EMBASSY
                or HALL_OF_WAR;

    /// <summary>
    /// Puts a new array in place, so code that kept the old one goes on showing the old texts.
    /// </summary>
    public static void RefreshBuildingNames() => names = Tabulate(NameTerm);

    public static void RefreshBuildingNamesPlural() => namesPlural = Tabulate(PluralTerm);

    public static void RefreshBuildingDescriptions() => descriptions = Tabulate(DescriptionTerm);

    internal static bool IsDecoration(int type) => type is ROAD or TREE1 or TREE2;

    internal static string NameTerm(int type) => Term(type, "Name", "Title");

    /// <summary>
    /// The graveyard has no description or tip, so its term is empty.
    /// </summary>
    internal static string DescriptionTerm(int type) =>
        type == GRAVEYARD ? "" : Term(type, "LongDescription", "Description");

    /// <summary>
    /// Decorations have no tip of their own and reuse the description term.
    /// </summary>
    internal static string TipTerm(int type) => type == GRAVEYARD ? "" : Term(type, "Tip", "Description");

    private static string Term(int type, string buildingSuffix, string decorationSuffix)
    {
        if (type == NONE)
            return "";
        // Decorations are numbered from the road: ROAD gives 1, TREE1 gives 2 and TREE2 gives 3,
        // hence "Decoration2Title" for TREE1. The three constants must stay consecutive.
        if (IsDecoration(type))
            return $"Decoration{type - ROAD + 1}{decorationSuffix}";
        // Type 7 gives lumberCamp and so "LumberCampBuildingName". A number outside the enum does
        // not throw but puts its digits in the key.
        var word = ((BuildingsNaming)type).ToString();
        return $"{char.ToUpperInvariant(word[0])}{word[1..]}Building{buildingSuffix}";
    }

    /// <summary>
    /// Types without a plural get an empty term, though their slots stay in the table so that the
    /// indexes still match.
    /// </summary>
    private static string PluralTerm(int type) =>
        type switch
        {
            HOUSE => "Houses",
            FARM => "Farms",
            LUMBER_CAMP => "LumberCamps",
            IRON_MINE => "IronMines",
            QUARRY => "Quarries",
            BARRACKS => "Barracks",
            HOSPITAL => "Hospitals",
            _ => "",
        };

    private static string[] Tabulate(Func<int, string> term) => TypeTable.Translate(stringId.Length, term);
}
