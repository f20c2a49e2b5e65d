/*
 * Drives the boost menu, the bonus overview and the boost button on the HUD through a scripted
 * client, and checks what is on screen against the state in Game.Instance and
 * GameManager.Instance. A scenario starts from a saved game, taps its way along with Open, Use and
 * Rows, and reads the outcome through Running or Gatherers. Some scenarios put marches, boosts or
 * the arena mode straight into that shared state instead of asking the server, which works only
 * once Play has started the game. The theory at the end needs no game and checks only the colour
 * of the countdown.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using March = tovo.Marches.March;

namespace Zund.Client.Tests.Boosts;

public class BoostMenuScenarios
{
    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// Evaluated anew on each read, so an assertion after a tap sees the boosts of that moment, in
    /// the order of ActiveBoosts.
    /// </summary>
    private static IEnumerable<string> Running => Game.Instance.ActiveBoosts.Select(boost => boost.BoosterName);

    private static ReactiveCollection<PlayerGatheringCacheResource> Gatherers => Manager.PlayerGatheringsInfo;

    private static Play Open(Saves save = Saves.NewPlayer) => Play.From(save).Tap("BoostersMenuTitle");

    /// <summary>
    /// The activate button repeats from row to row, so the first tap is tied to the boost's name.
    /// The method returns right after the second tap, which leaves a question about replacing a
    /// boost open for the caller to answer.
    /// </summary>
    private static Play Use(Play game, string boost) => game.Tap("ActivateBoost", beside: boost).Tap("Use");

    /// <summary>
    /// Waits a second for the list to settle, then reaches the scroll view by way of
    /// troopAttackBooster, so that row has to be listed in whatever menu is open. Inactive children
    /// are skipped, while headers come back among the boosts, in the order of the list.
    /// </summary>
    private static List<string> Rows(Play game) =>
        [
            .. game.Wait(1)
                .Find<ScrollView>("troopAttackBooster")
                .Content.Children.Where(row => row.Active)
                .Select(row => row.Name),
        ];

    [Scenario]
    public void TheMenuListsWhatThePlayerHasOrCanGetAndKeepsItsHeadersOnARedraw()
    {
        using var game = Open(Saves.Midgame);
        game.Push("onRefreshAllianceBonuses", """{ "allianceBonuses": { "9": 5 } }""");
        Manager.AddPlayerMarchInfo(JsonNode.Parse("""{ "id": 1, "type": 6, "time_left": 30 }"""));

        var rows = Rows(game);
        // Only the first three and the last five rows are pinned in order. The middle is sampled
        // by name, so a boost added there does not break this.
        Assert.Equal(["BoostersMenuTitle", "peaceShield", "troopAttackBooster"], rows[..3]);
        Assert.Equal(["MiscellaneousQuests", "castleSkin", "builderSlot2", "Alliance", "MARCH_SPEED"], rows[^5..]);
        Assert.Contains("troopHealthBooster", rows);
        Assert.DoesNotContain("troopHealthDebuffBooster", rows);

        // A user rebuilt from the id alone belongs to no alliance, so the redraw must drop the
        // Alliance header and the bonus below it, which leaves builderSlot2 as the last row.
        Game.Instance.User = new User(new JsonObject { ["id"] = Game.Instance.User.Id });
        game.Push("onRefreshBonuses");
        Assert.Equal("builderSlot2", Rows(game)[^1]);
    }

    [Scenario]
    public void AGatheringBoostHastensThoseAtWorkAndTheMenuSaysWhatItLeavesAlone()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Award(256));
        // An entry appears in Gatherers only after the march has reached the field, hence the wait
        // before anything is read from it.
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).WaitUntil(() => Gatherers.Count > 0, 120);
        // Both numbers are copied out before the boost, because the entry itself goes on changing
        // as the march gathers.
        var (before, gathered) = (Gatherers[0].Speed, Gatherers[0].CurrentAmount);

        game.ShouldRecover().Tap("BoostersMenuTitle").ShouldShow("BoostsUnderWay");
        Use(game, "gatheringSpeedBooster").Wait(1);
        // A ratio keeps the check free of the base speed: going from 100 to 120 or 150 passes,
        // while no change or a doubling fails.
        Assert.InRange(Gatherers[0].Speed / before, 1.2f, 1.6f);
        Assert.True(Gatherers[0].CurrentAmount > gathered);
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnAttackBoostCountsDownUntilADefenseBoostReplacesItAndThatSurvivesARestart()
    {
        using var game = Open();

        // The label is given only as far as the tens of seconds, so anything from 11:59:59 down to
        // 11:59:50 matches and a slow run has some seconds to spare.
        Use(game, "troopAttackBooster").ShouldShow("Time left: 11:59:5", "20%");
        Use(game, "troopDefenseBooster").ShouldShow("ReplaceBoostPopUp").Tap("Ok");

        Assert.Equal(["troopDefenseBooster"], Running);
        // The replaced boost must lose its countdown on screen too, not just its entry in
        // ActiveBoosts.
        Assert.Single(game.Texts, text => text.StartsWith("Time left"));
        game.Escape().ShouldShow("troopDefenseBooster", "11:59:5").ShouldNotShow("troopAttackBooster");
        game.Relaunch(
            again =>
            {
                again.LogIn();
                Assert.Equal(["troopDefenseBooster"], Running);
                // Twelve hours less the hour away leaves 11 * 3600 = 39600 seconds. The 30 below
                // that allow for the time spent playing and logging in.
                Assert.InRange(Game.Instance.ActiveBoosts[0].TimeLeft, 11 * 3600 - 30, 11 * 3600);
            },
            after: TimeSpan.FromHours(1)
        );
    }

    [Scenario]
    public void TheQuestionNamesEveryBoostThatWouldEnd()
    {
        using var game = Open(Saves.Maxed);
        Use(game, "troopAttackBooster").ShouldShow("Time left");
        Use(game, "troopDefenseDebuffBooster").ShouldShow("Time left");

        // The first two boosts run side by side, but this one would end both, so a single question
        // has to name the two of them.
        Use(game, "antiscoutBooster").ShouldShow("ReplaceBoostPopUp");

        var question = game.Texts.Single(text => text.Contains(" + "));
        Assert.Contains(Play.Wording("troopAttackBoosterTitle"), question);
        Assert.Contains(Play.Wording("troopDefenseDebuffBoosterTitle"), question);
    }

    [Scenario]
    public void AConstructionBoostShowsInTheOverviewAndShortensUpgrades()
    {
        using var game = Open().Tap("BonusOverview");
        // The label is kept while the overview is closed and opened again. The later check
        // therefore also demands that the window reuses its widgets, since a discarded label would
        // still read 0%.
        var value = game.Find("CONSTRUCTION").GetAllInChildren<Label>().Last();
        Assert.Equal(("0%", 49), (value.Text, Manager.uiWindows.buffsWindow.GetAllInChildren<UIBuffBonus>().Count()));

        Use(game.Escape(), "constructionSpeedBooster").Tap("BonusOverview");

        Assert.Equal("20%", value.Text);
        // The bonus divides the time rather than taking a fifth off: 1200 / 1.2 = 1000, where a
        // plain cut of 20% would give 960.
        Assert.Equal(1000, Game.Instance.Bonuses.GetNewConstructionRealTime(1200));
    }

    [Scenario]
    public void TheHudButtonShowsTheBoostsInTurnAndDropsThoseThatEnd()
    {
        using var game = Play.From(Saves.NewPlayer).ShouldShow("Icon_Indicator_Boost");
        Game.Instance.AddActiveBoost(new Booster(20, 10, "troopLoadBooster"));
        Game.Instance.AddActiveBoost(new Booster(0, "builderSlot2"));

        game.ShouldShow("troopLoadBooster").Wait(4).ShouldShow("builderSlot2", "Permanent");
        // The waits add up to 4 + 4 + 13 = 21 seconds, just past the 20 that troopLoadBooster was
        // given, so only the permanent boost may be left.
        game.Wait(4).ShouldShow("troopLoadBooster").ShouldNotShow("Permanent").Wait(13);
        Assert.Equal(["builderSlot2"], Running);

        // The list is emptied without any message from the server, and the button must still fall
        // back to its idle icon.
        Game.Instance.ActiveBoosts.Clear();
        game.ShouldShow("Icon_Indicator_Boost").ShouldNotShow("Permanent");
    }

    [Scenario]
    public void EveryRowLeadsToItsItemsAndAHiredBuilderCountsDown()
    {
        using var game = Open(Saves.Midgame);
        // Rows returns a finished list, so opening and closing windows inside the loop cannot
        // disturb it. The filter drops the headers, and also rows such as peaceShield and
        // builderSlot2.
        foreach (var boost in Rows(game).Where(row => row.EndsWith("Booster")))
            game.Tap("ActivateBoost", beside: boost).ShouldNotShow("ActivateBoost").Escape();

        Use(game, "builderSlot2").ShouldShow("Time left");
    }

    [Scenario]
    public void AShieldIsRefusedWhileAnAttackIsOut()
    {
        using var game = Open();
        // The march is added on the client alone, so the refusal has to come from there, before a
        // useItem request goes out.
        Manager.AddPlayerMarchInfo(
            new JsonObject
            {
                ["id"] = 1,
                ["type"] = (int)March.Type.Attack,
                ["time_left"] = 300,
            }
        );

        Use(game, "peaceShield").ShouldShow("ItemPeaceShieldMarchesActive");

        Assert.Empty(game.Sent("useItem"));
    }

    [Scenario]
    public void ABoostWhoseReplyComesInAMatchCountsAtHome()
    {
        using var game = Play.From(Saves.Midgame);
        var boost = Game.Instance.Items.GetItem(275)!;
        // Sets the mode as if a match had begun before the reply came. The boost must still land
        // in ActiveBoosts, which Running reads, and not among the arena boosts.
        GameManager.gameType = GameType.BattleRoyale;

        boost.AfterUseItem(boost, 1, new Response());

        Assert.Contains("woodProductionBooster", Running);
    }

    [Scenario]
    public void TheArenaMenuListsOnlyRunningAndCarriedArenaBoosts()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.gameType = GameType.BattleRoyale;
        // The two boosts are listed for different reasons: one is carried as item 913, the other
        // is running.
        Game.Instance.Items.RefreshOwnedItem("913", 1);
        Game.Instance.AddArenaActiveBoost(new Booster(5, 25, "troopAttackBooster"));
        UIWindow.Show(Manager.uiWindows.boostsWindow);

        Assert.Equal(["BoostersMenuTitle", "troopAttackBooster", "marchSpeedBooster"], Rows(game));
        // The boost was given five seconds, so after six its countdown must be gone.
        game.ShouldShow("Time left").Wait(6).ShouldNotShow("Time left");

        game.Tap("ArenaItems").ShouldShow("Owned: 1").Push("onRefreshItems", """{ "items": { "913": 0 } }""");
        game.ShouldShow("NoItemsFound");
    }

    /// <summary>
    /// The lower bound of yellow is inclusive: 900 seconds are still yellow and 899 are red. A
    /// match has its own scale, as 60 seconds are yellow there but would be red in the main game.
    /// </summary>
    [Theory]
    [InlineData(3600, GameType.MainGame, 0x00FF00)]
    [InlineData(900, GameType.MainGame, 0xFFEB04)]
    [InlineData(899, GameType.MainGame, 0xFF0000)]
    [InlineData(60, GameType.BattleRoyale, 0xFFEB04)]
    [InlineData(20, GameType.BattleRoyale, 0xFF0000)]
    public void TheCountdownIsColouredByUrgency(int secondsLeft, GameType game, uint color) =>
        Assert.Equal(Color.Hex(color), UIBoostMenuItem.UrgencyOf(secondsLeft, game));
}
