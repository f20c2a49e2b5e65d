/*
 * Checks research as the player meets it: the trees, the window that starts or buys a level, the
 * single research slot, and the guidance to missing prerequisites. BeforeBallistas prepares the
 * state that several scenarios share by removing two linked researches on the server. Trees are
 * opened by taps through the university or directly with SetResearchCategory, and their items are
 * then found by research type. The running research is read from Game.Instance.ResearchTimer, so
 * the scenarios wait until it exists before using it.
 */
using Zund.LocalServer;
using static tovo.City.ResearchTypes;
using static tovo.City.ResearchTypes.Type;
using ResearchType = Zund.LocalServer.City.ResearchType;
using Town = Zund.LocalServer.City.Town;

namespace Zund.Client.Tests.Construction;

public class ResearchScenarios
{
    private static UIResearchTrees Trees => GameManager.Instance.uiScripts.uiResearchTrees;

    [Scenario]
    public void Pikemen_are_researched_for_gold_and_the_tree_shows_the_level()
    {
        using var game = Play.From(Saves.Midgame);
        // Removed on the server only; the price is worked out for level 0 explicitly and does not
        // depend on the client having noticed yet.
        game.Server.With(player => player.Get<Town>().Researches.Remove(ResearchType.Pikemen));
        var (gold, price) = (Game.Instance.GoldAmount, UpgradePlan.For(Military_Pikemen, currentLevel: 0).GoldCost);

        OpenMilitary(game);
        // The armoured swordsmen need the pikemen, so one is startable while the other is locked.
        // After the purchase the lock must be gone.
        Assert.True(ItemOf(Military_Pikemen).IsStartable && ItemOf(Military_ArmoredSwordsmen).IsLocked);
        game.Tap("Pikemen").Tap("Research Now").ShouldShow("Research Complete", "Pikemen Level 1").Wait(4);
        Assert.Equal(price, (long)gold - (long)Game.Instance.GoldAmount);

        OpenMilitary(game);
        Assert.Equal("Level 1/1", ItemOf(Military_Pikemen).Node.GetInChildren<ProgressBar>()!.Text);
        Assert.False(ItemOf(Military_Pikemen).Get<Button>()!.Enabled);
        Assert.False(ItemOf(Military_ArmoredSwordsmen).IsLocked);
    }

    /// <summary>
    /// The tree stays open while the level is granted on the server. More lines must be lit a
    /// second later, without the category being set again.
    /// </summary>
    [Scenario]
    public void The_tree_lights_up_under_the_players_eyes()
    {
        using var game = BeforeBallistas();
        Trees.SetResearchCategory(Category.Military);
        var lit = CountLitLines();

        game.Server.With(player => player.Get<Town>().Researches[ResearchType.Ballista] = 1);

        game.Wait(1);
        Assert.True(CountLitLines() > lit);

        // Counts only the lines placed under the node named "Lit Branches"; unlit lines have
        // another parent.
        static int CountLitLines() =>
            Trees.Node.GetAllInChildren<BranchLine>().Count(line => line.Node.Parent!.Name == "Lit Branches");
    }

    [Scenario]
    public void The_screen_of_a_running_research_closes_when_its_last_level_ends()
    {
        using var game = BeforeBallistas();
        GameManager.Instance.StartResearch((int)Military_Ballista, 1);
        game.WaitUntil(() => GameManager.isResearchInProgress).Wait(1);

        UIWindowUpgradeBuilding.Open(Military_Ballista);
        // Waits past the end of the timer and then a little longer, so that the screen has time to
        // close by itself.
        game.ShouldShow("Research in Progress").Wait(Game.Instance.ResearchTimer!.TimeLeft + 3).Wait(3);
        Assert.Null(GameManager.Instance.ScreenManager.Current);
    }

    /// <summary>
    /// Siege Attack needs the Ballistas, so its window offers them instead. Once they run, nothing
    /// else may start, and other researches lead to the running one's speed-up.
    /// </summary>
    [Scenario]
    public void A_locked_research_leads_to_its_prerequisite_which_then_holds_the_slot()
    {
        using var game = BeforeBallistas();
        Trees.SetResearchCategory(Category.Military);
        game.Tap("Siege Attack").Tap("Research", beside: "Ballistas Level 1").ShouldShow("Research Now");
        game.Tap("Research").WaitUntil(() => GameManager.isResearchInProgress).Wait(1);

        Trees.SetResearchCategory(Category.Military);
        Assert.DoesNotContain(Trees.Node.GetAllInChildren<UIResearchItem>(), item => item.IsStartable);
        game.Tap("Ballistas").ShouldShow("Research in Progress").ShouldNotShow("Research Now").Tap("Close").Wait(1);

        Trees.SetResearchCategory(Category.Military);
        game.Tap("Scouting").Tap("Research").Tap("Speed Up", beside: "Wait").Wait(1);
        Assert.Same(Game.Instance.ResearchTimer, UIWindowSpeedup.TimerPressed);
        // Trying to research Scouting must not send a second start: the one sent belongs to the
        // Ballistas.
        Assert.Single(game.Sent("start"));

        game.Wait(Game.Instance.ResearchTimer!.TimeLeft + 2);
        Assert.True(Game.Instance.HasResearch(Military_Ballista));
        Assert.False(GameManager.isResearchInProgress);
    }

    [Scenario]
    public void Too_little_gold_or_a_refusal_changes_nothing()
    {
        using var game = BeforeBallistas();
        // Fails only the instant purchase; null lets other requests through to the server.
        game.Server.Intercept = (route, _) => route.EndsWith("instantResearch") ? new Reply(Reply.Failure) : null;
        UIWindowUpgradeBuilding.Open(Military_Ballista);
        game.Tap("Research Now").Wait(1).ShouldNotShow("Research Complete");

        game.Server.With(player => player.Wallet.Gold = 0);
        UIWindowUpgradeBuilding.Open(Military_Ballista);
        game.Tap("Research Now").ShouldShow("NotEnoughGold").Tap("Cancel").ShouldShow("Research Now");
        // Two attempts but one request: with no gold, the client stops at its own message before
        // it asks the server.
        Assert.Single(game.Sent("instantResearch"));
    }

    [Scenario]
    public void The_trees_hold_every_research_once_right_below_what_it_needs()
    {
        using var game = Play.From(Saves.Maxed);

        // Leaves out the first enum value and compares the rest with the sorted layout, so a
        // research that is missing or placed twice fails.
        Assert.Equal(Enum.GetValues<ResearchTypes.Type>().Skip(1), ResearchTreeLayout.AllResearches.Order());
        foreach (var category in ResearchTreeLayout.Categories)
        {
            var rows = ResearchTreeLayout.Of(category).ToDictionary(spot => spot.Type, spot => spot.Row);
            foreach (var (type, row) in rows)
            {
                Assert.Equal($"{category}", GetCategoryString((int)type));
                // Each prerequisite must be exactly one row higher: a research in row 3 has its
                // needs in row 2. The lookup also fails if a need belongs to another category.
                Assert.All(
                    UIResearchItem.Prerequisites(type),
                    need => Assert.Equal(row - 1, rows[(ResearchTypes.Type)need.Id])
                );
            }
        }

        Assert.True(GameManager.Instance.ResearchesMaxLevelReached());
        // From the finished save, one research with a maximum of 0 is enough to turn the answer to
        // false.
        Game.Instance.Researches[(int)Military_Scout].MaxLevel = 0;
        Assert.False(GameManager.Instance.ResearchesMaxLevelReached());

        Game.Instance.Researches[(int)Supply_UnlockSupplySlot].CurrentLevel = 0;
        Trees.SetResearchCategory(Category.Supply);
        game.Tap("Supply Pouch").ShouldShow("UpgradeHintNotOffered").ShouldNotShow("Research Now");
    }

    /// <summary>
    /// Takes away the Ballistas and the Siege Attack that depends on them, which makes the first
    /// startable and the second locked. The wait lets the client take in the change before the
    /// scenario goes on.
    /// </summary>
    private static Play BeforeBallistas()
    {
        var game = Play.From(Saves.Midgame);
        game.Server.With(player =>
        {
            player.Get<Town>().Researches.Remove(ResearchType.Ballista);
            player.Get<Town>().Researches.Remove(ResearchType.SiegeAttack);
        });
        return game.Wait(1);
    }

    private static void OpenMilitary(Play game) =>
        game.TapBuilding(BuildingsTypes.UNIVERSITY).Tap("Research").Tap("Military").ShouldShow("Pikemen");

    /// <summary>
    /// Searches the tree now built, so the category must have been opened first. Single throws if
    /// the research is absent or appears twice.
    /// </summary>
    private static UIResearchItem ItemOf(ResearchTypes.Type type) =>
        Trees.Node.GetAllInChildren<UIResearchItem>().Single(item => item.researchType == type);
}
