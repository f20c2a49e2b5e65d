/*
 * Checks how skill points are spent and reset for the lord, the arena lord and a commander. Ranks
 * changed in the tree stay pending in the client and go to the server as one order when the visit
 * ends, whether by Escape, a pause, another window or quitting. The scenarios read the recorded
 * orders, the levels and the points shown, and then ask that client and server agree. In the
 * Midgame save the lord has 9 points to spend and Troop_Attack_1, skill 2, at rank 5.
 */
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Reply = Zund.LocalServer.Reply;

namespace Zund.Client.Tests.Heroes;

public class SkillScenarios
{
    private const string Spend = "useHeroSkillPoints";

    /// <summary>
    /// Read through the current instance each time, so it also holds after a relaunch.
    /// </summary>
    private static tovo.Heroes.Hero Lord => Game.Instance.HeroHandler.Hero;

    [Scenario]
    public void PointsUnlockADependantRaiseTheBoostsAndComeBackWithAReset()
    {
        using var game = OpenTree().ShouldShow("Skill points available: 9");
        Assert.True(game.Find<UIHeroSkillItem>("Iron_Production_1").IsLocked);
        Assert.False(game.Find<UIHeroSkillsTreeBranch>("Branch 6-8").IsLit);
        game.Tap("Iron_Production_1").ShouldShow("First learn: Wood Production Level 3");
        Assert.False(game.Find<Button>("Add Point").Interactable);

        // The skill could take 10 ranks, but there are only 9 points, so the maximum stops at 9.
        game.Escape()
            .Tap("Wood_Production_1")
            .Tap("SkillSetMax")
            .ShouldSound("SkillPoint")
            .ShouldShow("9/10", "Skill points available: 0");
        // Drops the rank from 9 to the 3 that Iron_Production_1 needs, then goes up two and down
        // one to 4. That leaves 9 - 4 = 5 points.
        game.Tap("SkillUnlockOthers")
            .ShouldSound("SkillPoint")
            .Tap("Add Point")
            .Tap("Add Point")
            .ShouldSound("SkillPoint")
            .Tap("Remove Point");
        game.ShouldShow("This rank: +8%", "Next rank: +10%").Escape().Wait(1).ShouldShow("Skill points available: 5");

        // All those steps make a single order, which holds the final rank and not the taps.
        Assert.Equal("""{"skills":{"6":"4"}}""", Assert.Single(game.Sent(Spend)).ToJsonString());
        Assert.False(game.Find<UIHeroSkillItem>("Iron_Production_1").IsLocked);
        Assert.True(game.Find<UIHeroSkillsTreeBranch>("Branch 6-8").IsLit);
        game.Escape().Tap("LordBoosts");
        Assert.Equal("8%", game.Texts.SkipWhile(text => text != "Wood Production").ElementAt(1));

        // A reset returns every point ever spent, 34 in all, and not just the 4 from this visit.
        // It uses up the only reset item.
        game.Escape().Tap("LordSkills").Tap("ResetSkills").Tap("Ok").Wait(1).ShouldShow("Skill points available: 34");
        Assert.Equal(0, game.Server.With(player => player.Get<Inventory>().Count(530)));
        game.ShouldAgreeWithServer();

        // A point is spent first so that there is something to reset. The single useItem order
        // below proves that the client turns this down itself, for want of an item.
        game.Tap("Troop_Attack_1").Tap("Add Point").Escape().Wait(1).Tap("ResetSkills").Tap("Ok");
        game.Wait(1).ShouldShow("You have no Skill Reset");
        Assert.Single(game.Sent("useItem"));
    }

    [Scenario]
    public void RefusedPointsAndARefusedResetChangeNothing()
    {
        using var game = OpenTree();
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);

        // Both points come back after the refusal, so the count is 9 again.
        game.Tap("Troop_Attack_1").Tap("Add Point").Tap("Add Point").Escape().Wait(1);
        game.ShouldShow("Points Not Added", "Skill points available: 9").Tap("Ok");
        game.Tap("ResetSkills").Tap("Ok").Wait(1).ShouldShow("Points Not Reset");

        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void PendingPointsAreSentOnceWhateverEndsTheVisit()
    {
        using var game = OpenTree();
        // Adding and removing a point cancels out, so leaving the page must send nothing.
        game.Tap("Troop_Attack_1").Tap("Add Point").Tap("Remove Point").Escape().Wait(1);
        Assert.Empty(game.Sent(Spend));

        // The pause sends the point without any Escape. Logging in again must neither repeat the
        // order nor report it as failed.
        game.Tap("Troop_Attack_1").Tap("Add Point").Minimise(TimeSpan.FromSeconds(1)).LogIn().Wait(1);
        Assert.Single(game.Sent(Spend));
        game.ShouldNotShow("Points Not Added").ShouldRecover();

        game.OpenLord().Tap("LordSkills").Tap("Troop_Attack_1").Tap("Add Point");
        // Closes the windows from code, a way out that does not go through the page's own Escape.
        UIWindow.ShowClean(null);
        game.Wait(1).ShouldAgreeWithServer();
        // Rank 5 plus one point from each of the two visits.
        Assert.Equal((2, 7), (game.Sent(Spend).Count, Lord.GetSkillCurrentLevel(2)));

        // The server goes away while a point is still pending. It must arrive after the connection
        // is back, and only once: rank 7 becomes 8.
        game.ShouldRecover().OpenLord().Tap("LordSkills").Tap("Troop_Attack_1").Tap("Add Point").Server.Restart();
        game.WaitUntil(() => game.Shows("OrderArrived"), 30).ShouldAgreeWithServer();
        Assert.Equal(8, Lord.GetSkillCurrentLevel(2));
    }

    [Scenario]
    public void QuittingSendsWhatIsPendingOnAnOpenPage()
    {
        using var game = OpenTree().Tap("Troop_Attack_1").Tap("Add Point");
        // No Escape and no wait come before the relaunch, so quitting itself has to deliver the
        // point.
        game.Relaunch(again =>
        {
            again.LogIn().OpenLord();
            Assert.Equal(6, Lord.GetSkillCurrentLevel(2));
            // The same for gear: the helmet is taken off and the client quits at once.
            again.Tap("hi_helmet").Tap("TakeOffGear");
            again.Relaunch(last =>
            {
                last.LogIn();
                Assert.Null(Game.Instance.HeroCurrentEquipment.FindWorn("helmet", 1));
            });
        });
    }

    /// <summary>
    /// The first push has no skills. The second gives skill 2 at the server's rank 5, which must
    /// not wipe out the pending points.
    /// </summary>
    [Scenarios]
    [InlineData("""{"level":18,"xp":5200,"sp":9}""")]
    [InlineData("""{"level":18,"xp":5200,"sp":9,"skills":{"1":5,"2":5,"3":5,"4":5,"5":5}}""")]
    public void PendingPointsOutliveWhatTheServerSaysOfTheOthers(string push)
    {
        using var game = OpenTree().Tap("Troop_Attack_1").Tap("Add Point").Tap("Add Point");

        // Both pushes say 9 points, but two are already pending and a third is added, so 6 must
        // show. The rank then ends at 5 + 3 = 8.
        game.Push("onRefreshHero", push).Tap("Add Point").ShouldShow("Skill points available: 6");

        game.Escape().Wait(1).ShouldAgreeWithServer();
        Assert.Equal(8, Lord.GetSkillCurrentLevel(2));
    }

    [Scenario]
    public void ExperienceKeepsThePointsThatHaveNotBeenSent()
    {
        using var game = OpenTree().Tap("Troop_Attack_1").Tap("Add Point").Tap("Add Point");
        // Experience makes the server change the hero while two points are pending. They must
        // still be sent: 5 + 2 = 7.
        game.Server.With(player => player.Get<Zund.LocalServer.Heroes.Hero>().AddXp(10));
        game.Wait(1).Escape().Wait(1).ShouldAgreeWithServer();
        Assert.Equal(7, Lord.GetSkillCurrentLevel(2));
    }

    [Scenario]
    public void TheArenaLordSpendsHisOwnPointsAndResetsThemFree()
    {
        using var game = Play.From(Saves.NewPlayer);
        UIWindow.Show(GameManager.Instance.uiWindows.uiBattleRoyaleHeroSkillTree);
        game.Tap("Food_Production_1").ShouldShow("SkillUselessInArena").Escape();

        // 78 points less 10. They go out under the arenaHandler prefix, not with the lord's own
        // orders.
        game.Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Wait(1).ShouldShow("Skill points available: 68");
        Assert.Single(game.Sent("arenaHandler." + Spend));
        // No confirmation is asked for here, as the arena reset is free. It still goes out as a
        // useItem order, marked with isArenaHero.
        game.ShouldAgreeWithServer().Tap("ResetSkills").Wait(1).ShouldShow("Skill points available: 78");

        Assert.Equal("""{"id":"132","isArenaHero":true}""", Assert.Single(game.Sent("useItem")).ToJsonString());
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheSelectedCommanderSpendsAndResetsHisOwnPoints()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        var roster = Game.Instance.CommandersHandler;
        // Must be set before the tree is shown, so that the window opens for this commander.
        var commander = roster.SelectedCommander = roster.commanders[1];
        var points = commander.AvailableSkillPoints;
        UIWindow.Show(GameManager.Instance.uiWindows.UISkillTree);

        game.Tap("Troop_Attack_1").Tap("SkillUnlockOthers").Escape().Wait(1);
        // SkillUnlockOthers stops at rank 3, which costs 3 points. The commander beside him must
        // not get any.
        Assert.Equal((3, points - 3), (commander.SkillsServerLevel[2], commander.AvailableServerSkillPoints));
        Assert.Empty(roster.commanders[0].SkillsCurrentLevel);

        game.Tap("ResetSkills").Tap("Ok").Wait(1).ShouldShow($"Skill points available: {points}");
        Assert.Empty(game.Server.With(player => player.Get<Commanders>().Recruited[1].Skills));
    }

    [Scenario]
    public void EveryServedRequirementJoinsNeighbouringRowsOfTheTree()
    {
        using var game = Play.From(Saves.NewPlayer);
        var tops = SkillTreeLayout.Tops;

        Assert.Equal(Enumerable.Range(1, 60), tops.Keys.Order());
        foreach (var (skill, top) in tops)
        foreach (var required in Lord.GetSkillUnlockedBy(skill).Keys)
        {
            // A skill may need only skills with lower numbers, which rules out circles.
            Assert.True(required < skill);
            // The distance must be exactly one row, an item and a gutter, so that a branch can
            // join the two.
            Assert.Equal(SkillTreeLayout.ItemHeight + SkillTreeLayout.Gutter, top.Y - tops[required].Y);
        }
    }

    private static Play OpenTree() => Play.From(Saves.Midgame).OpenLord().Tap("LordSkills");
}
