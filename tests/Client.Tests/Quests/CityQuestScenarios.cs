/*
 * Plays through the city quests as a player sees them: the missions in the HUD, the quests screen,
 * the older window, and the guide arrow that leads to a quest's goal. Most tests start a saved
 * game, shape the quest log on the local server, tap through the interface and then compare client
 * and server. Achieve makes a quest collectable without playing it, and Guide starts a quest's
 * guide directly. The small helpers at the top read the arrow, the badge and the quest texts.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using static tovo.City.BuildingsTypes;
using Server = Zund.LocalServer.Quests;

namespace Zund.Client.Tests.Quests;

public class CityQuestScenarios
{
    /// <summary>
    /// Achieving this feat makes quest 55 collectable, which the lists show as "Train 20 troops".
    /// </summary>
    private static readonly Server.Feat FirstCompany = new("train", "infantry", 20, 1);

    /// <summary>
    /// The arrow hangs beneath the node it points at, so its parent is the target. The second of
    /// waiting lets the arrow move on after a tap.
    /// </summary>
    private static Node PointedAt(Play game) => game.Wait(1).Find<GuideArrow>("Guide Arrow").Node.Parent!;

    /// <summary>
    /// The target in the ring is recognised by its caption, which may sit on a label at whatever
    /// depth below it.
    /// </summary>
    private static void ShouldPointAtRingButton(Play game, string caption) =>
        Assert.Contains(PointedAt(game).GetAllInChildren<Label>(), label => label.Text == caption);

    private static int Bubble(Play game) =>
        game.Find<Button>("Open Quests").Node.GetInChildren<CounterBadge>(true)!.Count;

    /// <summary>
    /// The quest passes through the server's own JSON, so the client object is built as from a real
    /// message.
    /// </summary>
    private static CityQuest Read(Server.CityQuest quest) =>
        new(JsonNode.Parse(Wire.ToJson(Server.CityQuests.Describe(quest)).ToJsonString()));

    /// <summary>
    /// The quest is taken from the server's whole table, so a guide can be tried without the quest
    /// being open to the player.
    /// </summary>
    private static Play Guide(Play game, int questId)
    {
        QuestHelper.Instance.GuideQuest(Read(Server.CityQuests.ById[questId]));
        return game;
    }

    private static Node LineOf(Server.CityQuest quest)
    {
        var (line, side) = (Node.With<QuestPreviewItem>(), Localization.Get("MissionsPanelSideMission"));
        line.Setup(quest.Id, side, Read(quest).GetShortDescription(), [], isSpecialMission: false, isCollectable: true);
        return line.Node;
    }

    // The languages whose missions are the longest.
    [Scenarios]
    [InlineData("de")]
    [InlineData("fr")]
    [InlineData("it")]
    public void EveryMissionFitsItsLineInTheHud(string language)
    {
        // The language is set before the game starts, so that the HUD is built in it as well.
        Localization.Language = language;
        using var game = Play.From(Saves.NewPlayer);
        // The width comes from a line in the running HUD, so the check follows a change of layout.
        var width = Stage.Root.GetInChildren<QuestPreviewItem>()!.Node.Widget.Width;
        var lines = Server.CityQuests.ById.Values.Select(LineOf).ToList();
        game.Show(Ui.Column(0).With(lines).Width(width));
        var texts = lines.SelectMany(line => line.GetAllInChildren<Label>());
        Assert.Empty(texts.Where(text => text.Overflows).Select(text => text.Text));
    }

    [Scenario]
    public void TheMainMissionLeadsToTheFarmAndFromTheMapToTheCastle()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Skips the main line from its second quest up to, but not including, 10102. The farm
        // mission is thus followed directly by the castle upgrade.
        game.Server.With(player =>
            player
                .Get<Server.QuestLog>()
                .Skipped.UnionWith(
                    Server.CityQuests.Line.Skip(1).Select(quest => quest.Id).TakeWhile(id => id != 10102)
                )
        );
        Assert.Equal("HudBuild", PointedAt(game.Tap("Build: Farm")).Name);
        Assert.Equal("Farm", PointedAt(game.Tap("HudBuild")).Name);
        game.Tap("Farm").Tap("Build").ShouldShow("RingPlace");
        // Tapping the mission again while a place is being chosen starts the guide over, and the
        // placing must be called off with it.
        Assert.Equal("HudBuild", PointedAt(game.Tap("Build: Farm")).Name);
        game.ShouldNotShow("RingPlace")
            .Tap("HudBuild")
            .Wait(1)
            .Tap("Farm")
            .Tap("Build")
            .Tap("RingPlace")
            .Wait(7)
            .DismissLevelUps();
        Assert.Equal(1, Bubble(game));

        // The castle cannot be reached from the map, so the arrow first leads back to the city.
        // The guide has to outlast that switch to point at the ring afterwards.
        Assert.Equal("Switch View", PointedAt(game.OpenMap().Tap("Upgrade Castle to Level 2")).Name);
        ShouldPointAtRingButton(game.Tap("Switch View").Wait(1), "Upgrade");
        Assert.Equal(CASTLE, CityManager.instance.selectedItem!.building!.Type);
        game.Tap("Upgrade").ShouldShow("Guide Arrow").Tap("Upgrade Instantly").Wait(3).DismissLevelUps();

        Assert.True(game.Find<QuestPreviewItem>("Quest 10102").IsCollectable);
        game.Tap("Quest 10102")
            .ShouldSound("Reward")
            .Wait(2)
            .DismissLevelUps()
            .ShouldNotShow("Quest 10102")
            .ShouldAgreeWithServer();
        Assert.Equal(1, Bubble(game));
    }

    [Scenario]
    public void TheFoldButtonStandsAtTheLastOfFewMissions()
    {
        using var game = Play.From(Saves.NewPlayer);
        // All quests but the first of the main line and 55 are skipped, which leaves exactly two
        // lines in the panel.
        var others = Server.CityQuests.ById.Keys.Except([Server.CityQuests.Line[0].Id, 55]);
        game.Server.With(player => player.Get<Server.QuestLog>().Skipped.UnionWith(others));
        game.Achieve(FirstCompany).Wait(2);

        Assert.Equal(2, Stage.Root.GetAllInChildren<QuestPreviewItem>().Count());
        Assert.Equal(game.Find("Quest 55").Widget.ScreenRect.Y, game.Find("Fold Missions").Widget.ScreenRect.Y, 1f);
    }

    [Scenario]
    public void AQuestIsCollectedOnTheQuestsScreenAndStaysWhenRefused()
    {
        using var game = Play.From(Saves.NewPlayer).Achieve(FirstCompany).OpenQuests();
        // Sums the stocks on the server, not on the client, so the reward is proved by what was
        // really credited. It is a function because it is read before and after.
        var stock = () => game.OnServer(player => player.Wallet.Stock.Values.Sum());
        var before = stock();

        game.Server.Intercept = (route, _) => route.EndsWith("collectQuest") ? new Reply(500) : null;
        // The sound plays although the server refuses, so the reward is shown before the answer is
        // known. The row has to be there again for another try.
        game.Tap("QuestCollect")
            .ShouldSound("Reward")
            .Wait(2)
            .ShouldShow("PleaseTryAgainLater", "Train 20 troops", "QuestCollect");
        game.Server.Intercept = null;

        // After two frames the rewards are still flying and counted as spawned.
        game.Tap("QuestCollect").Frames(2);
        Assert.NotEqual(0, Pool.Named("MovingRewards").SpawnedCount);
        game.Wait(2).ShouldNotShow("Train 20 troops").Tap("Close").ShouldAgreeWithServer();
        Assert.True(stock() > before);
        Assert.Equal(0, Bubble(game));
    }

    [Scenarios]
    [InlineData("screen")]
    [InlineData("window")]
    [InlineData("panel")]
    public void TapsThatGoOnAfterCollectingHitNoRowThatSlidIn(string list)
    {
        using var game = Play.From(Saves.NewPlayer).Achieve(FirstCompany);
        _ = list switch
        {
            "screen" => game.OpenQuests(),
            "window" => game.OpenMissions("CityQuests"),
            _ => game,
        };
        // In the HUD panel the mission line itself is tapped, while the two lists have a separate
        // button.
        var collect = list == "panel" ? "Quest 55" : "QuestCollect";
        // The point is noted beforehand, because after the collection another row lies there.
        var point = game.Wait(2).Find(collect).Widget.ScreenRect.Center;

        game.TapImpatiently(collect, times: 10).Wait(2);
        // Ten quick taps send one request. None of them may reach the row that slid in, as that
        // would start its guide.
        Assert.Single(game.Sent("collectQuest"));
        Assert.Null(QuestHelper.Instance.QuestGuide);

        // The counterpart to the check above: a later tap at the same point does start a guide, so
        // a row was there and the quick taps were held off.
        game.TapAt(point).Wait(1);
        Assert.NotNull(QuestHelper.Instance.QuestGuide);
    }

    [Scenario]
    public void TheOlderWindowCollectsFromTheDetailsAndSkips()
    {
        using var game = Play.From(Saves.Midgame).Achieve(new Server.Feat("visitVillage")).OpenMissions("CityQuests");
        // A finished quest offers no guide in its details, only the collection.
        game.Tap("Quest Details", beside: "Visit a village")
            .ShouldShow("QuestLongDescription1057")
            .ShouldNotShow("QuestGuideMe");
        game.Tap("QuestCollect")
            .ShouldSound("Reward")
            .Wait(1)
            .ShouldShow("SideQuestsHeading")
            .ShouldNotShow("Visit a village");
        Assert.Single(game.Sent("collectQuest"));

        game.Tap("Close").Tap("Close").OpenQuests();
        var list = game.Find<RecyclingList>("RecyclingList").View;
        // Scrolling down first gives the check on the position its meaning: a list rebuilt by the
        // skip would otherwise be at the top unnoticed.
        list.ScrollToEnd();
        game.Wait(1).Tap("QuestSkip", beside: "Register your kingdom").Wait(1);
        Assert.True(list.Position.Y > 0);
        Assert.DoesNotContain(GameManager.Instance.cityQuests, quest => quest.ID == 910);

        // A skipped quest can still be earned. Once the account is secured and the player has come
        // back, quest 910 stands in the list again and brings 100 gold.
        var gold = Game.Instance.GoldAmount;
        game.Tap("Close").SecureAccount("aldo@example.org", "secret12").Escape().Wait(4).ComeBackAfter(7).OpenQuests();
        game.Tap("QuestCollect", beside: "Register your kingdom").Wait(2);
        Assert.Equal(gold + 100, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void EachKindOfGuideEndsAtItsButton()
    {
        using var game = Play.From(Saves.Midgame);
        ShouldPointAtRingButton(Guide(game, 2202), "Train");
        game.Tap("Train").ShouldShow("Longbowmen", "Guide Arrow").Tap("Close").Wait(1);
        ShouldPointAtRingButton(Guide(game, 120), "Research");
        // From the city the guide to gathering has two stages, first the switch to the map and
        // then its search button.
        Assert.Equal("Switch View", PointedAt(Guide(game, 4003)).Name);
        Assert.Equal("Search", PointedAt(game.Tap("Switch View").Wait(1)).Name);
        // This guide ends in the sign-in overlay, at the part for a new account, and not at an
        // arrow.
        Guide(game, 910).Wait(1);
        Assert.True(GameManager.Instance.uiWindows.signInOverlay.newAccount.ActiveInHierarchy);
    }

    [Scenario]
    public void TheGuideToGatheringFindsTheNearestFieldWhateverItsKindAndLevel()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Clears the fields near the castle so that the one put there next is the nearest. ToList
        // is needed because the loop removes sites from the land it would otherwise still be
        // enumerating.
        game.Server.With(player =>
        {
            var land = player.World.Land;
            foreach (
                var site in land.Near(player.Profile.Castle, 20).Where(site => site.Kind == SiteKind.Field).ToList()
            )
                land.Remove(site.Tile);
        });
        var field = game.PutSite(SiteKind.Field, level: 3, ResourcesTypes.WOOD);

        Guide(game, 4003).Wait(1).Tap("Switch View").Wait(1).Tap("Search").Wait(1).Tap("SearchMapGo").Wait(3);
        // The search must have gone to the very field placed above, though the guide was told
        // neither wood nor level 3.
        Assert.Equal(field, UISearchMapPopup.Instance!.LastSearchedResource?.GridPosition);
    }

    [Scenario]
    public void TheGuideToAHuntOpensTheSearchAtItsLevel()
    {
        using var game = Play.From(Saves.Maxed);

        Guide(game, 3102).Wait(1).Tap("Switch View").Wait(1).Tap("Search").Wait(1).ShouldShow("Level 10");
    }

    [Scenario]
    public void TheGuideOfAnUpgradeThatIsUnderWayPointsAtItsSpeedUp()
    {
        using var game = Play.From(Saves.Midgame);
        // Takes the first upgrade of the main line that is open in this save, so no quest id has
        // to be kept in step with the save. Its goal names the building type as a number in text.
        var upgrade = Server.CityQuests.Line.First(next =>
            next.Goal.Type == "upgrade" && game.OnServer(player => player.Get<Server.QuestLog>().IsOpen(next))
        );
        game.StartUpgrade(int.Parse(upgrade.Goal.What));

        var target = PointedAt(Guide(game, upgrade.Id));
        // The building is already at work, so there is nothing to start. The arrow goes to the
        // speed-up, and the guide is over at once.
        Assert.True(Sights.InRing("SpeedUp")!.IsWithin(target));
        Assert.Null(QuestHelper.Instance.QuestGuide);
    }

    [Scenarios]
    [InlineData(false, 4)]
    [InlineData(true, 3)]
    public void AResearchGuideLeadsThroughTheTreeToTheButtonThatStartsIt(bool isUpgrading, int steps)
    {
        using var game = Play.From(Saves.Midgame);
        if (isUpgrading)
            game.StartUpgrade(UNIVERSITY);
        var quest = GameManager.Instance.cityQuests.First(side => side.QuestCategory == CityQuest.Category.Research);
        QuestHelper.Instance.GuideQuest(quest);
        // The ring's button, which a building at work lacks, the category, the research, and the button that starts it.
        for (var step = 0; step < steps; step++)
            game.TapAt(PointedAt(game).Widget.ScreenRect.Center);

        // Six hours let the research finish, so the quest is completed only if the last tap really
        // started it.
        game.Wait(TimeSpan.FromHours(6)).ShouldAgreeWithServer();
        Assert.Contains(GameManager.Instance.cityQuests, done => done.ID == quest.ID && done.IsCompleted);
        Assert.Null(QuestHelper.Instance.QuestGuide);
    }

    [Scenario]
    public void ATapMeantForTheNextRewardLeavesALevelUpOpen()
    {
        using var game = Play.From(Saves.NewPlayer);
        var point = new Vector2(640, 1620);
        // This first tap marks the place where the player is busy tapping, before the window
        // exists.
        game.TapAt(point);
        var modal = GameManager.Instance.uiModals.heroLevelUpModal;
        modal.Set(level: 2, powerGain: 27, skillPointsGain: 2, totalSkillPoints: 2);
        UIModal.Instance.Show(modal, delay: 1);

        // The window opens after 1 second and the tap follows about a second later at the same
        // point, so it counts as meant for what was there before. The next tap there closes the
        // window.
        game.Wait(2).TapAt(point).Wait(1).ShouldShow("LordLevelUpTitle");
        game.TapAt(point).Wait(1).ShouldNotShow("LordLevelUpTitle");
    }

    [Scenario]
    public void OnASlowLinkAQuestIsCollectedOnceAndALogInLosesNone()
    {
        using var game = Play.From(Saves.NewPlayer)
            .Achieve(FirstCompany, new("visitVillage"))
            .OpenMissions("CityQuests");
        game.Server.Lags = true;
        // Both taps and the closing of the windows happen while the answer is held back, so the
        // collection has to complete with its window gone.
        game.Tap("QuestCollect").Tap("QuestCollect").Escape().Escape().Wait(1).Server.Lags = false;
        game.Wait(2).DismissLevelUps().ShouldNotShow("ActionNotCompleted").ShouldAgreeWithServer();
        Assert.Single(game.Sent("collectQuest"));
        // Two quests were achieved and one was collected, which leaves one.
        Assert.Equal(1, Bubble(game));

        game.OpenQuests();
        // Logging in with the quests screen open must return the player to the city with quest
        // 1057 still collectable.
        GameManager.Instance.InitGame();
        game.Frames(5).LogIn().ShouldShow("Build: Farm").Tap("Quest 1057").Wait(2).ShouldAgreeWithServer();
        Assert.Equal(0, Bubble(game));
    }

    [Scenario]
    public void BeyondTheMainLineOnlyQuestsWithAGuideAreRecommended()
    {
        using var game = Play.From(Saves.Maxed);
        // Skips the quests that have a guide, except 910. When that one is skipped below too, only
        // quests without a guide remain, and although they are listed none may be recommended.
        game.Server.With(player =>
            player
                .Get<Server.QuestLog>()
                .Skipped.UnionWith(
                    Server
                        .CityQuests.ById.Values.Where(quest => quest.HasGuide && quest.Id != 910)
                        .Select(quest => quest.Id)
                )
        );
        game.Achieve(new Server.Feat("visitVillage"))
            .OpenQuests()
            .Tap("QuestSkip", beside: "Register your kingdom")
            .Wait(1);
        game.ShouldNotShow("Register your kingdom").ShouldShow("Complete a daily quest").ShouldAgreeWithServer();
        Assert.Null(GameManager.Instance.recommendedQuest.Value);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void AnIdleBeginnerIsPointedAtTheAdviser(Leaders leaders)
    {
        using var game = Play.From(Saves.NewPlayer, new LeadersArea(leaders));
        // The arrow is absent after 20 idle seconds and present after 31.
        game.Wait(20).ShouldNotShow("Adviser Arrow").Wait(11).ShouldShow("Adviser Arrow");
        // Another guide takes the adviser's arrow away. When that guide ends, the arrow returns
        // within a tenth of a second, without a new idle wait.
        QuestHelper.Instance.HandleGuideBuilding(BuildingsTypes.FARM);
        game.Wait(0.5).ShouldNotShow("Adviser Arrow");
        UIManager.Instance.DestroyActiveGuideArrow();
        game.Wait(0.1).ShouldShow("Adviser Arrow");
        Assert.Equal("HudBuild", PointedAt(game.Tap("Ask Adviser").ShouldNotShow("Adviser Arrow")).Name);
    }

    [Scenario]
    public void SeasonedCommandersNeedNoAdviserAndEarnTheExperience()
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(Leaders.Commanders));
        // 40 seconds are more than the beginner above needs to get the arrow.
        game.Wait(40).ShouldNotShow("Adviser Arrow");
        game.OpenQuests().Tap("xp_l").ShouldShow("Commander XP");
    }

    [Scenario]
    public void EveryQuestHasItsTexts()
    {
        using var game = Play.From(Saves.NewPlayer);
        foreach (var known in Server.CityQuests.ById.Values)
        {
            var quest = new CityQuest(JsonNode.Parse(Wire.ToJson(Server.CityQuests.Describe(known)).ToJsonString()));
            // A text passes with ten characters or more and no braces, so a placeholder left
            // unfilled, such as {0}, fails.
            Assert.Matches("^[^{}]{10,}$", quest.GetShortDescription());
            // The message names the goal, since the loop would otherwise not tell which quest
            // failed.
            Assert.True(quest.GetLongDescription().Length > 20, $"{known.Goal}");
        }
    }
}
