/*
 * Holds a talent's levels from the configuration together with its current level, which Commander
 * sets from server messages. Levels count from 1 and GetLevelData turns them into list positions;
 * the level properties, the bonus and the upgrade check all go through it. Part items are looked
 * up anew each time, so the answers follow the player's stock.
 */
namespace tovo;

/// <summary>One of a commander's four talents, raised with part items.</summary>
public sealed class CommanderTalent(JsonNode json)
{
    public sealed class Level(JsonNode json)
    {
        public int PartsRequired { get; } = json.Int("requirements");
        public Dictionary<BonusType, int> ReceivedBonuses { get; } =
            json.GetValue("bonuses").ToIntMap().ToDictionary(bonus => (BonusType)bonus.Key, bonus => bonus.Value);
    }

    public uint TalentPartGameItemID { get; } = json.UInt("item");
    public List<Level?> Levels { get; } =
        json.GetValue("levels").ToTable(json.Int("maxLevel"), level => new Level(level));

    /// <summary>0 while the talent is locked.</summary>
    public int CurrentLevel { get; set; }

    public bool IsUnlocked => CurrentLevel > 0;
    /// <summary>
    /// A locked talent shows level 1, as a preview of what unlocking brings.
    /// </summary>
    public Level? CurrentLevelData => GetLevelData(Math.Max(1, CurrentLevel));
    /// <summary>
    /// Null at the top level, which also makes CanUpgrade false.
    /// </summary>
    public Level? NextLevelData => GetLevelData(CurrentLevel + 1);
    /// <summary>
    /// Never goes below level 1, so levels 0, 1 and 2 all give the data of level 1.
    /// </summary>
    public Level? PreviousLevelData => GetLevelData(Math.Max(1, CurrentLevel - 1));
    public ItemCommanderTalentPart? PartItem => FindPart() as ItemCommanderTalentPart;
    public int PartsOwned => Game.Instance.Items.GetItemsNoOwned((int)TalentPartGameItemID);

    /// <summary>The item that can be exchanged for its parts.</summary>
    public Item? UniversalItem => PartItem is { } part ? Game.Instance.Items.GetItem((int)part.ConvertItemID) : null;

    public string Name => PartItem?.GetTitle() ?? "";
    public string Description =>
        PartItem is { } part ? Localization.Get($"CommanderTalent{part.TalentIconID}_Description") : "";
    public bool CanUpgrade => IsUnlocked && PartItem != null && NextLevelData is { } next && HasPartsFor(next);

    /// <summary>
    /// Level 0 or one past the end gives null instead of throwing.
    /// </summary>
    public Level? GetLevelData(int level) => Levels.ElementAtOrDefault(level - 1);

    public float GetBonusValue(BonusType type) =>
        GetLevelData(CurrentLevel)?.ReceivedBonuses.GetValueOrDefault(type) ?? 0;

    /// <summary>
    /// Without the item the comparison is with null and gives false, even for a level that requires
    /// 0 parts.
    /// </summary>
    public bool HasPartsFor(Level level) => FindPart()?.Amount >= level.PartsRequired;

    private Item? FindPart() => Game.Instance.Items.GetItem((int)TalentPartGameItemID);
}
