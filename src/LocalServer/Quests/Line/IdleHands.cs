using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Troops;

namespace Zund.LocalServer.Quests;

/// <summary>
/// Tells the quests that can be begun now from those whose people or building are at work. Short work takes no builder.
/// </summary>
internal static class IdleHands
{
    public static bool CanBegin(CityQuest quest, Player player) =>
        quest.Ladder switch
        {
            BuildingLadder ladder => IsFree(ladder.Type, player)
                && (
                    !ConstructionArea.Sites(player).Any()
                    || player.SkipsFree(player.ConstructionTime(quest.Step!.Seconds))
                ),
            { Category: Ladder.Research } => IsFree(BuildingType.University, player),
            { Category: Ladder.Train } => IsFree(BuildingType.Barracks, player),
            _ => true,
        };

    private static bool IsFree(BuildingType type, Player player) =>
        !IsInUse(type, player) && !ConstructionArea.Sites(player).Contains(type);

    /// <summary>A building cannot be upgraded meanwhile.</summary>
    private static bool IsInUse(BuildingType type, Player player) =>
        type switch
        {
            BuildingType.University => player.Timers.Find(UniversityArea.TimerKind) != null,
            BuildingType.Barracks => player.Timers.Find(TrainingArea.TimerKind) != null,
            BuildingType.Hospital => player.Timers.Find(HealingArea.TimerKind) != null,
            _ => false,
        };
}
