namespace tovo.Core;

public partial class Game
{
    /// <summary>Builder slots run from 1 to below this.</summary>
    public const int MAX_BUILDERS = 3;

    public static IEnumerable<int> AllBuilderSlots => Enumerable.Range(1, MAX_BUILDERS - 1);

    public BuilderSlots BuilderSlots { get; set; } = new();

    /// <summary>The running construction by builder slot. Every slot has an entry; a free one holds null.</summary>
    public ReactiveDictionary<int, UpgradeBuildingTimer?> BuildingTimers { get; } = new();

    /// <summary>Stays, expired, after its research has ended.</summary>
    public ResearchTimer? ResearchTimer { get; set; }
    public InstantBuildCosts InstantBuildCosts { get; set; } = new(null);
    public ActiveSkin ActiveSkin { get; set; } = new();
    public TavernState TavernState { get; set; } = new();
    public Dictionary<uint, Knight> Knights { get; } = [];

    public int NrOfBuilders => HasSecondBuilder ? 2 : 1;

    /// <summary>Hired, or by a subscription's perk.</summary>
    public bool HasSecondBuilder => Perks.IsPerkAvailable("secondBuilder") || BuilderSlots.HasActiveSlot(2);

    private IEnumerable<int> UsableSlots => Enumerable.Range(1, NrOfBuilders);

    private IEnumerable<UpgradeBuildingTimer> HeldTimers => RunningTimers.Where(timer => timer.Index <= NrOfBuilders);

    /// <summary>Includes the work of a builder whose hire has ended meanwhile.</summary>
    public IEnumerable<UpgradeBuildingTimer> RunningTimers =>
        AllBuilderSlots.Select(slot => BuildingTimers[slot]).OfType<UpgradeBuildingTimer>();

    /// <summary>The lowest free slot; 0 when every builder is busy.</summary>
    public int GetFreeBuilder() => UsableSlots.FirstOrDefault(slot => BuildingTimers[slot] == null);

    /// <summary>The work that is under way on the tile, if any.</summary>
    public UpgradeBuildingTimer? IsBuildingOnTile(int tileId) =>
        RunningTimers.FirstOrDefault(timer => timer.TileId == tileId);

    /// <summary>The first work that is under way on a building of the type, if any.</summary>
    public UpgradeBuildingTimer? IsBuildingType(int type) =>
        RunningTimers.FirstOrDefault(timer => timer.TypeId == type);

    public bool HasTimerForBuilding(int buildingType) => RunningTimers.Any(timer => timer.TypeId == buildingType);

    public UpgradeBuildingTimer? GetFastestBuildTimer() => HeldTimers.MinBy(timer => timer.TimeLeft);

    /// <summary>The seconds that a level takes this player to build.</summary>
    public int ConstructionTime(int type, int level) =>
        Bonuses.GetNewConstructionRealTime(Construction.GetTimeNeeded(type, level));

    public bool IsFreeBuild(long seconds) => seconds <= FreeSpeedUpSeconds;

    public void FreeUpgradeTimer(int index)
    {
        if (!BuildingTimers.TryGetValue(index, out var timer))
            return;
        timer?.ExpireTimer();
        BuildingTimers[index] = null;
    }

    public void InitUpgradeTimers()
    {
        foreach (var slot in AllBuilderSlots)
            BuildingTimers[slot] = null;
    }

    private void ResetConstruction()
    {
        InitUpgradeTimers();
        ResearchTimer = null;
        TavernState = new();
        Knights.Clear();
        UserHelpRequests = [];
        setHelpsRequested([]);
    }
}
