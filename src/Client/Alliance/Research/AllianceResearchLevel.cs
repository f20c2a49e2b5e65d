/*
 * Parses one level of a research: its bonus, its duration, the price of a resource donation and
 * the conditions for starting it. All of it is read in the constructor and has no public setter.
 */
namespace tovo.Alliances;

public sealed class AllianceResearchLevel
{
    /// <summary>What starting the level needs: donated points, and resources from the alliance's storage.</summary>
    public sealed class Requirements(JsonNode? json)
    {
        /// <summary>
        /// The details screen compares its running total with this to switch from donating to
        /// starting.
        /// </summary>
        public int ResearchPointsRequirements { get; } = json.Int("researchPoints");
        public Dictionary<string, int> ResourceRequirements { get; } = json.GetValue("resources").ToNamedInts();
    }

    public AllianceResearchLevel(JsonNode? json)
    {
        Bonus = json.Int("bonus");
        TotalBonus = json.Int("totalBonus");
        BonusId = json.Int("bonusId");
        TimeToComplete = json.Int("timeToComplete");
        (DonateResourceId, DonateResourceAmount) = json.GetValue("donate").ToIntMap().LastOrDefault();
        PrerequisitesRequirements = json.GetValue("requirements").ToIntMap();
        LevelRequirements = new Requirements(json.GetValue("startResearch"));
    }

    public int Bonus { get; }
    public int TotalBonus { get; }
    public int BonusId { get; }
    public int TimeToComplete { get; }
    /// <summary>
    /// Comes from the last entry of the donate map. If the map is empty, id and amount are both 0.
    /// </summary>
    public int DonateResourceId { get; }
    public int DonateResourceAmount { get; }

    /// <summary>The levels that other researches must reach first, by research id.</summary>
    public Dictionary<int, int> PrerequisitesRequirements { get; }
    public Requirements LevelRequirements { get; }
}
