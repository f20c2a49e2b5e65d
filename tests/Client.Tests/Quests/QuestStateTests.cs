/*
 * Loads a player's state from JSON into the managers, compares the counts and orders derived from
 * it, then resets it. The counters are static, so a reset that missed one would carry it into the
 * next game.
 */
namespace Zund.Client.Tests.Quests;

public class QuestStateTests
{
    [Scenario]
    public void TheInitialStateFillsTheQuestsAndAResetLeavesNone()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                {
                  "dailyQuests": [{ "status": "completed" }, { "status": "Started" }], "vipQuests": [{ "status": "completed" }],
                  "dailyQuestsTimer": { "time_left": 0 }, "vipQuestsTimer": { "time_left": 60 },
                  "dailyTasks": [{}, {}], "points": 40,
                  "thresholds": { "20": { "status": "collected" }, "40": {}, "60": {}, "80": null }
                }
                """
            );
        var manager = GameManager.Instance;

        // Two quests are completed, one daily and one VIP. Whether a kind is in progress follows
        // from its timer, not from the status: the daily timer is at 0 in spite of a "Started"
        // quest.
        Assert.Equal(
            (2, false, true),
            (
                GameManager.UpdateCompletedQuests.Value,
                GameManager.isDailyQuestInProgress,
                GameManager.isVipQuestInProgress
            )
        );
        Assert.Equal([0, 1], manager.dailyTasks.Select(task => task.ClientOrder));
        // With 40 points the chest at 20 is already collected, the one at 40 can be, and the one
        // at 60 is out of reach. The null entry at 80 makes no chest.
        Assert.Equal([false, true, false], manager.dailyTaskThresholds.Select(chest => chest.CanBeCollected));

        manager.SetCityQuests(
            JsonNode.Parse(
                """{ "questsLists": { "train": [{ "id": 1055 }], "build": [{ "id": 910 }], "completed": [{ "id": 47 }] } }"""
            )
        );
        // Positions run on through the lists in the client's order, completed, build, train, not
        // the JSON's. Completed quests have 100000 taken off, so position 0 becomes -100000.
        Assert.Equal(
            [(47, -100000), (910, 1), (1055, 2)],
            manager.cityQuests.Select(quest => (quest.ID, quest.ClientOrder))
        );

        manager.ResetData();
        Assert.Equal(
            (0, 0, null),
            (GameManager.UpdateCompletedQuests.Value, manager.cityQuests.Count, Game.Instance.VipQuestTimer)
        );
    }
}
