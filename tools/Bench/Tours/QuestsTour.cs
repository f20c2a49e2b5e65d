/*
 * Gives the bench two walks through the quest windows, made of taps alone; two labels come from
 * Localization each time Own is read, so they match the language then in use.
 */
namespace Zund.Bench;

internal sealed class QuestsTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("Open Quests"), Tap("DailyTasksMenu"), Tap("Close")],
            [
                Tap("Missions"),
                Tap(Localization.Get("CityQuests")),
                Tap("Quest Details"),
                Tap("Close"),
                Tap("Close"),
                Tap("DailyTasksMenu"),
                Tap("Close"),
                Tap(Localization.Get("DailyQuests")),
                Tap("Close"),
                Tap("Close"),
            ],
        ];
}
