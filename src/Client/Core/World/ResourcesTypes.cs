namespace tovo.City;

/// <summary>The resource type numbers, and the text tables indexed by them. The player stocks types 1 to 5.</summary>
public static class ResourcesTypes
{
    public const int STONE = 1;
    public const int WOOD = 2;
    public const int IRON = 3;
    public const int FOOD = 4;
    public const int SILVER = 5;
    public const int GOLDKVK = 6;
    public const int ARENA = 7;

    private static readonly (string Id, string Name, string Tile)[] Table =
    [
        ("", "", ""),
        ("stone", "StoneResource", "QuarryBuildingName"),
        ("wood", "WoodResource", "LumberCampBuildingName"),
        ("iron", "IronResource", "IronMineBuildingName"),
        ("food", "FoodResource", "FarmBuildingName"),
        ("silver", "SilverResource", "SilverResourceTile"),
        ("gold", "Gold", "GoldMineBuildingName"),
        ("items", "Items", "Items"),
    ];

    /// <summary>The five that the player stocks, in the order in which screens list them.</summary>
    public static readonly IReadOnlyList<int> InOrder = [FOOD, WOOD, STONE, IRON, SILVER];

    public static readonly string[] stringId = [.. Table.Select(row => row.Id)];

    public static string[] names { get; private set; } = TranslateNames();

    /// <summary>What the map calls the places that yield each.</summary>
    public static string[] kingdomTileNames { get; private set; } = TranslateTileNames();

    public static void RefreshNames() => (names, kingdomTileNames) = (TranslateNames(), TranslateTileNames());

    public static string IconOf(int type) => $"{stringId[type]}_l";

    public static int GetMapGatherResourceType(int type) => type is >= STONE and <= ARENA ? type : 0;

    public static string GetLocalizedResourceName(string word) =>
        GetLocalizedResourceName(Array.IndexOf(stringId, word));

    public static string GetLocalizedResourceName(int type) =>
        type is (>= STONE and <= SILVER) or ARENA ? Localization.Get(Table[type].Name) : "Not Localized Resource";

    /// <summary>"1,000 Wood". Some languages change the name after a number.</summary>
    public static string NameAmount(int type, string amount) =>
        type is >= STONE and <= GOLDKVK ? Localization.Get($"{Table[type].Name}Amount", ("AMOUNT", amount)) : amount;

    /// <summary>What the city's room for a resource is called; empty for one that the city does not store.</summary>
    public static string CityCapacityName(int type) => CityCapacityTerm(type) is { } term ? Localization.Get(term) : "";

    internal static string? CityCapacityTerm(int type) =>
        type switch
        {
            STONE => "CityStoneCapacity",
            WOOD => "CityWoodCapacity",
            IRON => "CityOreCapacity",
            FOOD => "CityFoodCapacity",
            SILVER => "CitySilverCapacity",
            _ => null,
        };

    private static string[] TranslateTileNames() => TypeTable.Translate(Table.Length, type => Table[type].Tile);

    private static string[] TranslateNames() => TypeTable.Translate(Table.Length, type => Table[type].Name);
}
