/*
 * Plays a new save by its recommended quests alone until the castle reaches the highest level,
 * which proves that following them never ends in a dead end.
 */
namespace Zund.Client.Tests.Quests;

public class MainLineScenarios
{
    [Scenario]
    public void TheRecommendedQuestsLeadFromANewSaveToTheLastCastleLevel()
    {
        using var game = Play.From(Saves.NewPlayer).DismissLevelUps();
        var player = new QuestFollower(game);

        while (Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < Game.constructionMaxLevel)
            player.FulfilRecommendedQuest();

        game.ShouldRecover().ShouldAgreeWithServer();
        Assert.NotNull(GameManager.Instance.recommendedQuest.Value);
    }
}
