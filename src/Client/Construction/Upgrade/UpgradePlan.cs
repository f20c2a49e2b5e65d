using static tovo.City.Requirements;

namespace tovo.Construction;

/// <summary>A required level or amount of a building, research, item or resource, and what the player has of it.</summary>
public readonly record struct Need(int Id, int Required, long Owned)
{
    public bool IsMet => Owned >= Required;
}

/// <summary>One level of a building or a research: what it needs and takes, read from the player's present state.</summary>
public sealed record UpgradePlan(RequirementType Kind, int Type, int CurrentLevel, int Level)
{
    /// <summary>The building that is raised; it stands on no tile while it is only planned.</summary>
    public Building? Building { get; private init; }

    public bool IsResearch => Kind == RequirementType.Research;
    public bool IsNewBuilding => !IsResearch && CurrentLevel < 1;

    public string Name => (IsResearch ? ResearchTypes.names : BuildingsTypes.names)[Type];
    public string Description =>
        (IsResearch ? ResearchTypes.details : BuildingsTypes.descriptions)[Type]
        + (AddsMarches && Game.MultipleHeroesEnabled ? "\n" + Localization.Get("MarchNeedsCommander") : "");
    private bool AddsMarches => Type == (IsResearch ? (int)ResearchTypes.Type.Combat_MarchSlot : BuildingsTypes.CASTLE);
    public string? Picture => IsResearch ? ResearchTypes.stringId[Type] : BuildingPicture.Of(Type, Level);

    public int BaseTime => Tables.GetTimeNeeded(Kind, Type, Level);
    public int RealTime => IsResearch ? Game.Bonuses.GetResearchRealTime(BaseTime) : Game.ConstructionTime(Type, Level);
    public int GoldCost => Game.InstantBuildCosts.getGoldNeeded(RealTime);

    /// <summary>Such short work takes no builder.</summary>
    public bool IsDoneAtOnce => !IsResearch && Game.IsFreeBuild(RealTime);
    public bool IsFree => Level > 1 && IsDoneAtOnce;

    public IEnumerable<Need> Researches =>
        Needs(
            IsResearch ? Tables.ResearchRequirements.GetResearchesNeeded(Type, Level) : null,
            type => Game.Researches[type].CurrentLevel
        );

    // A building that was never built fails even a requirement of level 0.
    public IEnumerable<Need> Buildings =>
        Needs(Tables.GetBuildingsNeeded(Kind, Type, Level), type => Game.BuildingsMaxLevel.GetValueOrDefault(type, -1));
    public IEnumerable<Need> Items =>
        Needs(Tables.GetItemsNeeded(Kind, Type, Level), id => Game.Items.GetItemsNoOwned(id));
    public IEnumerable<Need> Resources => Needs(Costs, type => (long)Game.getResource(type).Amount);

    /// <summary>By resource type; empty for a level that is free.</summary>
    public Dictionary<int, int> Costs =>
        Tables
            .GetResourcesNeeded(Kind, Type, Level)
            ?.Where(cost => cost.Key is >= ResourcesTypes.STONE and <= ResourcesTypes.SILVER)
            .ToDictionary()
        ?? [];

    /// <summary>Who does the work, unless it is finished at once.</summary>
    public BusyQueue Queue => IsResearch ? BusyQueue.University : BusyQueue.Builders;

    /// <summary>Whether other work has to end before this can start.</summary>
    public bool HasToWait => !IsDoneAtOnce && Queue.Timer != null;

    /// <summary>Whether it can be started now.</summary>
    public bool StartsBuilding => !IsResearch && !HasToWait;
    public bool IsOffered => !IsResearch || ResearchTypes.IsResearchAvailable(Type);
    public bool IsRunning => Queue.Timer is ResearchTimer running && running.TypeId == Type;
    public bool IsBeyondLastLevel => IsResearch && Level > Game.Researches[Type].MaxLevel;

    /// <summary>Everything but the resources.</summary>
    public bool AreRequirementsMet =>
        IsOffered && !IsRunning && Researches.Concat(Buildings).Concat(Items).All(need => need.IsMet);
    public bool IsAffordable => Resources.All(need => need.IsMet);

    /// <summary>The plan for what is next by now: the level may have been reached since.</summary>
    public UpgradePlan Latest =>
        IsResearch ? For((ResearchTypes.Type)Type)
        : Building is { } site ? For(GameManager.buildingTiles.GetValueOrDefault(site.Tile, site))
        : this;

    private static Game Game => Game.Instance;
    private static Requirements Tables => Game.Requirements;

    /// <summary>A building at the top level has that level as its target.</summary>
    public static UpgradePlan For(Building building) =>
        new(
            RequirementType.Construction,
            building.Type,
            building.Level,
            building.Level < 1 ? 1 : Math.Min(building.Level + 1, Game.constructionMaxLevel)
        )
        {
            Building = building,
        };

    public static UpgradePlan For(ResearchTypes.Type research) =>
        For(research, Game.Researches[(int)research].CurrentLevel);

    public static UpgradePlan For(ResearchTypes.Type research, int currentLevel) =>
        new(RequirementType.Research, (int)research, currentLevel, currentLevel + 1);

    private static IEnumerable<Need> Needs(Dictionary<int, int>? required, Func<int, long> owned) =>
        required?.Select(need => new Need(need.Key, need.Value, owned(need.Key))) ?? [];
}
