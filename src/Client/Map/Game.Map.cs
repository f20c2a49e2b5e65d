namespace tovo.Core;

public partial class Game
{
    private const int LandmarksPerKingdom = 4;

    public readonly record struct LandmarkBonus(uint BonusID, uint BonusValue);

    /// <summary>The landmarks of the kingdom that the player stands in.</summary>
    public static Landmark[] KingdomLandmarks { get; private set; } = new Landmark[LandmarksPerKingdom];

    /// <summary>By landmark id.</summary>
    public static Dictionary<uint, LandmarkBonus> LandmarkBonuses { get; } = [];
    public static Dictionary<uint, WonderTitle> WonderTitles { get; set; } = [];

    public KingdomsHandler? Kingdoms { get; set; }
    public RunesHandler? Runes { get; set; }
    public List<WonderDefinition> WonderDefinitions { get; } = [];

    /// <summary>By real kingdom id.</summary>
    public Dictionary<uint, List<Landmark>> Landmarks { get; } = [];
    public ushort LandmarkRadius { get; set; }

    /// <summary>In tiles. The server never sends one, and 0 means that there is no war zone.</summary>
    public ushort WarZoneRadius { get; set; }

    /// <summary>The resource tiles on which a gatherer may be attacked: the configured ones, then those of running events.</summary>
    public (MapCacheResource.ResourceType Type, int Level)[] AttackableTilesLevels
    {
        get =>
            [
                .. field,
                .. GameEvents
                    .Where(running => running.IsRunningAt(CurrentUtcTime))
                    .SelectMany(running => running.AttackableTilesLevels),
            ];
        set;
    } = [];

    public WonderDefinition? GetWonderDefinition(WonderType type) =>
        WonderDefinitions.Find(wonder => wonder._wonderType == type);

    /// <summary>Takes the landmarks of the kingdom that the player has entered.</summary>
    public void EnterKingdomLandmarks(int realKingdomId)
    {
        if (Landmarks.TryGetValue((uint)realKingdomId, out var landmarks))
            landmarks.CopyTo(0, KingdomLandmarks, 0, Math.Min(landmarks.Count, LandmarksPerKingdom));
    }

    internal void ResetMap()
    {
        Landmarks.Clear();
        KingdomLandmarks = new Landmark[LandmarksPerKingdom];
        LandmarkBonuses.Clear();
        WonderDefinitions.Clear();
        MapHelper.ResetData();
        MapManager.hasRequestedMpaInfo = false;
    }
}
