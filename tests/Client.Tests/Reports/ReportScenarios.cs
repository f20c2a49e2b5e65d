/*
 * Follows reports from the event on the server to the list, the details page and the map. Some
 * come from real marches and battles, others are filed directly with FileReport when only their
 * display matters. The newest report stands first, so an index passed to OpenReport counts back
 * from the last one filed. Opening a report marks it read only after a short stay, which the
 * requests received by the server confirm. Several scenarios hold back or replace the server's
 * answers to show what a slow or failing link does.
 */
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;
using March = tovo.Marches.March;

namespace Zund.Client.Tests.Reports;

public class ReportScenarios
{
    private static Game State => Game.Instance;
    private static UIReportDetails Page => GameManager.Instance.uiScripts.uiReportDetails;

    [Scenario]
    public void AWonAttackIsListedReadAndFoundOnTheMap()
    {
        using var game = Play.From(Saves.Midgame);
        var castle = game.CastleOf("Aldric");
        game.Overrun("Aldric").OpenReports();
        var row = game.ReportRows[0];
        // Bold type marks a report as unread. The same row is looked at again after reading.
        Assert.Equal(
            ("[76FF00]VICTORY[-]", "You attacked Aldric.", true),
            (row.attackStatus.Text, row.body.Text, row.subject.Style.Bold)
        );

        Glance(game).ShouldShow("YourArmy").ShouldShow("EnemyArmy").ShouldShow("<RVN>Aldric");
        // Must be checked before the wait: the page is already up, but the report counts as read
        // only when it has stayed open for a moment.
        Assert.Equal(1, State.UnreadReports);
        game.Wait(1).ShouldShow("ReportResourcesPlundered");
        Assert.Equal(0, State.UnreadReports);
        // Compares the page with the plunder held in the report itself, as the amount depends on
        // how the battle went.
        game.ShouldShow(Utils.FormatNumberKilo(((BattleReport)Page.currentReport!).ResourcesResult.Long("4")));

        game.Escape().Wait(1);
        Assert.False(game.ReportRows[0].subject.Style.Bold);
        game.OpenReport()
            .Tap("ReportCopyPlace")
            .Tap("ReportGoToMap")
            .Wait(2)
            .ShouldNotShow("YourArmy")
            .ShouldNotShow("MailTitle");
        // The report has been opened twice by now, but it was already read the second time, so
        // nothing more is sent.
        Assert.Single(game.Sent("readReport"));
        Assert.NotNull(game.MapTile(castle));

        Assert.Equal(KingdomsHandler.Get3DCoordinatesForChat(castle), Clipboard.Text);
        // Sends the copied place as a chat message to show that chat turns this text back into a
        // link.
        game.Tap("Switch View").Wait(1).OpenChat().Say(Clipboard.Text);
        // Climbs from the input field to its canvas and searches everything below for coordinates.
        // Single fails if there is more or less than one valid link, so the tap can't go to a
        // wrong one.
        game.Tap(
                game.Find("Chat Input")
                    .GetInParents<Canvas>()!
                    .Node.GetAllInChildren<ChatCoordinates>()
                    .Single(link => link.IsValidFront)
                    .Node
            )
            .Wait(2);
        game.ShouldNotShow("Chat Input").ShouldAgreeWithServer();
        Assert.False(GameManager.inCityView);
        // The link must leave the city and bring the castle to within 100 units of the middle of
        // the screen.
        Assert.InRange(Vector2.Distance(Play.ScreenPointOf(castle), Screen.Size / 2), 0, 100);
    }

    [Scenario]
    public void ACommandersExperienceStandsInHisReport()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        // Read before the battle, since the local function asks the server anew each time and the
        // report shows only the gain.
        var before = Experience();
        game.Overrun("Aldric").OpenReports().OpenReport();

        Assert.True(Experience() > before);
        game.ShouldShow($"{Experience() - before}");

        long Experience() => game.OnServer(player => player.Get<Commanders>().Recruited.Sum(leader => leader.Xp));
    }

    [Scenario]
    public void TheGuestOfAFallenCastleLosesNoneOfItsResources()
    {
        using var game = Play.From(Saves.Midgame);
        var castle = game.CastleOf("Brenna");
        // Five minutes let the 100 troops arrive. The host's own army is removed only then, so
        // 5000 attackers face nobody but the guests.
        game.Order(March.Type.Reinforce, castle, 100).Wait(TimeSpan.FromMinutes(5));
        game.Lord("Brenna").With(host => host.Get<Army>().Home.Clear());
        game.Lord("Aldric").With(foe => foe.SendMarch(MarchType.Attack, Play.TileOf(castle), foe.Detach(count: 5000)));
        game.Wait(TimeSpan.FromMinutes(10)).OpenReports().ShouldShow("<RVN>Aldric attacked <OAK>Brenna");
        game.OpenReport().ShouldShow("<RVN>Aldric attacked <OAK>Brenna");

        var details = game.OnServer(player => player.PeekAll<LocalServer.Reports.Report>().Last().Details);
        // Proves that the host did lose resources and that the report carries them. Without this,
        // their absence from the guest's page would show nothing.
        Assert.NotEmpty(details["defender"]!["resourcesLost"]!.AsObject());
        game.ShouldNotShow("ReportResourcesLost");
    }

    [Scenario]
    public void ALongListKeepsItsTicksAndIsDeletedWhole()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player =>
        {
            // Each amount equals the report's place in time, so the newest, at the top, has the
            // amount 60.
            foreach (var amount in Enumerable.Range(1, 60))
                player.FileReport("staminaRefund", new { amount });
        });
        game.Wait(3).OpenReports().Tap("Tick");
        var list = GameManager.Instance.uiWindows.reports.GetInChildren<RecyclingList>()!;
        // The list draws 60 reports with a handful of rows that it uses again while scrolling, so
        // a tick has to belong to the report and not to the row.
        Assert.InRange(list.Pool.Count, 5, 15);

        list.View.ScrollToEnd();
        // The row that showed the ticked report now shows another and must have lost its tick;
        // scrolling back must restore it, on message 60 alone.
        Assert.DoesNotContain(game.Wait(1).ReportRows, row => row.toggle.IsOn);
        list.ScrollTo(0);
        Assert.Equal([60], game.Wait(1).ReportRows.Where(row => row.toggle.IsOn).Select(row => row.messageId));

        // Index 57 counts from the newest: 60 less 57 is the report of 3 stamina.
        game.OpenReport(57).ShouldShow("your 3 stamina").Escape().Wait(1);
        // The 60 on the button shows that selecting all reaches the reports that have no row at
        // the moment.
        game.Tap("Tick").Tap("SelectAll").Tap("Delete (60)").Wait(1).ShouldShow("NoReports").ShouldAgreeWithServer();
    }

    [Scenario]
    public void OnASlowLinkReportsAreFetchedReadAndDeletedOnce()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.FileReport("staminaRefund", new { amount = 5 }).FileReport("staminaRefund", new { amount = 6 }).OpenMail();
        game.Server.Lags = true;
        // Leaves the mail while its reports are still on the way, so the reply comes to a window
        // that was closed.
        game.Tap("Reports (2)").Wait(1).Escape().Wait(1).Server.Lags = false;
        // The scenario accepts either outcome here and only makes sure that the mail is closed
        // before it is opened again.
        if (game.Wait(1).Shows("MailTitle"))
            game.Tap("Close");

        game.OpenReports().Server.Lags = true;
        // Keeps the position, because the first tap may remove the button while the second must
        // still fall on the same spot.
        var delete = game.OpenReport().Find("Delete").Widget.ScreenRect.Center;
        game.TapAt(delete).TapAt(delete).Wait(1).Server.Lags = false;
        // Only the newest report, of 6 stamina, may go. If the second tap had worked too, the one
        // of 5 would have been deleted with it.
        game.Wait(2).ShouldShow("5 Stamina Returned").ShouldNotShow("6 Stamina Returned").ShouldAgreeWithServer();
        Assert.Single(game.Sent("deleteMessages"));

        // Restarts the client with a report open. The page must not survive the login, but the
        // report must still be read, so its subject isn't bold.
        game.OpenReport();
        GameManager.Instance.InitGame();
        game.Frames(5).LogIn().ShouldNotShow("ReportPageTitle").OpenReports().ShouldAgreeWithServer();
        Assert.False(Assert.Single(game.ReportRows).subject.Style.Bold);
    }

    [Scenario]
    public void ScoutingGatheringAndAHuntEachOpenTheirOwnPage()
    {
        using var game = Play.From(Saves.Midgame);
        // Keeps the request for a rating from covering the pages under test.
        GameManager.shouldShowRateMyApp = false;
        // Each march is awaited before the next is sent, which fixes the order of the reports: the
        // hunt is at 0, the gathering at 1 and the scouting at 2.
        game.Order(March.Type.Scout, game.CastleOf("Aldric"), 0).AwaitMarches();
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).AwaitMarches();
        game.OpenMap()
            .TapMonster(game.PutSite(SiteKind.Monster, level: 1))
            .Tap("TileAttack")
            .SendMarch()
            .AwaitMarches();

        game.OpenReports().OpenReport(0).ShouldShow("Goblin Level 1").ShouldShow("ReportGoToMap");
        var hunt = (MonsterReport)Page.currentReport!;
        game.ShouldShow($"{Utils.FormatNumber(hunt.Xp)} Lord XP")
            .ShouldShow(State.Items.GetItem(hunt.LootItems![0].Int("id"))!.GetTitle());
        game.Escape().Wait(1).OpenReport(1).ShouldShow("ResourceGatheringReportTitle").ShouldNotShow("ReportLoot");
        game.Escape().Wait(1).OpenReport(2).ShouldShow("You scouted Aldric.").ShouldAgreeWithServer();
    }

    [Scenario]
    public void GatherersWhoFindTheirFieldGoneSaySo()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        // The field is taken away on the server while the march is under way, so the gatherers
        // arrive at nothing.
        game.Order(March.Type.Gather, field)
            .Server.InWorld(world => world.Land.Remove(new((int)field.X, (int)field.Y)));
        game.AwaitMarches().OpenReports().OpenReport().ShouldShow("NoResourceGatheringReportText");
        // Tapped by its position, as the place is only text here and must not offer to go there.
        game.TapAt(game.Find("Place").Widget.ScreenRect.Center).ShouldNotShow("CoordinatesGo");
    }

    [Scenario]
    public void APlaceInAReportOffersToGoThere()
    {
        using var game = Play.From(Saves.Midgame);
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).AwaitMarches().OpenReports().OpenReport();
        var report = (GatherReport)Page.currentReport!;
        game.ShouldShow(report.ResourceName!)
            .ShouldShow(Utils.FormatNumber(report.ResourceAmount))
            .ShouldNotShow("ReportGoToMap");

        // A gathering report has no button for the map, so its place is the way there. Following
        // it must close both the report and the mail.
        game.Tap("Place")
            .Tap("CoordinatesGo")
            .Wait(2)
            .ShouldNotShow("ResourceGatheringReportTitle")
            .ShouldNotShow("MailTitle");
        Assert.False(GameManager.inCityView);
    }

    [Scenarios]
    [InlineData(1, false)]
    [InlineData(5, false)]
    [InlineData(10, true)]
    public void ResearchSharpensWhatAScoutSees(int level, bool isExact)
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        // The level is set by hand on the server, which writes the report, and in the client's own
        // copy, so that the two agree.
        game.Server.With(player => player.Get<Town>().Researches[ResearchType.Scout] = level);
        State.Researches[(int)ResearchTypes.Type.Military_Scout].CurrentLevel = (byte)level;

        game.Order(March.Type.Scout, game.CastleOf("Aldric"), 0).AwaitMarches().OpenReports().OpenReport();

        // Collects the labels of the report page alone, so texts elsewhere on the screen can't
        // satisfy the checks.
        var texts = Page.Node.GetAllInChildren<Label>().Select(label => label.Text).ToList();
        // Estimates carry a leading "~ ". At level 10 none may remain, and the leader of the
        // defense is named; below that it is the other way round. Unprotected resources are listed
        // at all three levels.
        Assert.Equal(!isExact, texts.Any(text => text.StartsWith("~ ", StringComparison.Ordinal)));
        Assert.Equal(isExact, texts.Contains("Leads the defense"));
        Assert.Equal(isExact, State.CommandersHandler.commanders.Any(commander => texts.Contains(commander.Name)));
        Assert.Contains("Unprotected Resources", texts);
    }

    [Scenario]
    public void NothingOfOneReportIsLeftOnTheNext()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.shouldShowRateMyApp = false;
        game.Lord("Aldric").Attacks();
        // The attack has to be over before the other reports are filed, so that it is the oldest
        // and stands at index 3.
        game.Wait(TimeSpan.FromMinutes(20)).DismissLevelUps();
        game.FileReport("supplyExpired", new { id = 3, level = 2 });
        game.FileReport("eventPrize", new { items = new[] { new { id = 22, amount = 2 } } });
        game.FileReport("eventPrize", new { rank = 3, items = new[] { new { id = 12, amount = 1 } } });
        var (first, second) = (State.Items.GetItem(12)!.GetTitle(), State.Items.GetItem(22)!.GetTitle());

        // The page is used again for each report, from newest to oldest. Each step looks for
        // something that the report before it showed and this one lacks.
        game.OpenReports().OpenReport(0).ShouldShow("#3 Place Rewards").ShouldShow(first).Escape().Wait(1);
        game.OpenReport(1).ShouldShow(second).ShouldNotShow(first).Escape().Wait(1);
        game.OpenReport(2)
            .ShouldShow("Used Up: Whetstone")
            .ShouldNotShow(second)
            .ShouldNotShow("SupplyExpiredMessageSubtitle")
            .Escape()
            .Wait(1);
        game.OpenReport(3).ShouldShow("<RVN>Aldric attacked you.").ShouldNotShow("Whetstone").ShouldRecover();
    }

    [Scenario]
    public void AShortReportIsHeadedWhereALongOneIs()
    {
        // The short report is filed first and therefore stands second. The hunt comes without loot
        // or power and must still show its headings, with a power of 0.
        using var game = Play.From(Saves.Midgame);
        GameManager.shouldShowRateMyApp = false;
        game.FileReport("staminaRefund", new { amount = 5 });
        game.FileReport("monsterAttack", new { monster = new { level = 2 }, result = "victory" });

        var top = game.OpenReports()
            .OpenReport(0)
            .ShouldShow("Loot", "Power: 0")
            .Find("The Hunt")
            .Widget.ScreenRect.Top;

        game.Escape().Wait(1).OpenReport(1);
        // Both titles must start at the same height, give or take 1, however much text follows.
        Assert.Equal(top, game.Find("5 Stamina Returned").Widget.ScreenRect.Top, 1f);
    }

    [Scenario]
    public void ReportsAreTickedAndDeleted()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenReports().ShouldShow("NoReports");
        foreach (var amount in (int[])[10, 20, 30])
            game.FileReport("staminaRefund", new { amount });
        // Only the first row is ticked, which holds the newest report, so 30 goes while 20 and 10
        // remain.
        game.Wait(1).ShouldNotShow("NoReports").Tap("Tick").Tap("Delete (1)").Wait(1);
        Assert.Equal(["20 Stamina Returned", "10 Stamina Returned"], game.ReportRows.Select(row => row.subject.Text));

        game.OpenReport(1).Tap("Delete").Wait(1).ShouldShow("20 Stamina Returned").ShouldNotShow("10 Stamina Returned");
        game.ShouldShow("Reports (1)").Escape().ShouldNotShow("MailTitle").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AGlanceLeavesAReportUnreadAndAFailedFetchLeavesNoLoader()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The second report is of a type that the client doesn't know. It must be passed over
        // without a row and without harm to the other.
        game.FileReport("staminaRefund", new { amount = 5 }).FileReport("fromTheFuture", new { }).OpenReports();
        Assert.Single(game.ReportRows);
        Glance(game).Escape().Wait(2);
        // The report was closed before it counted as read, and the two seconds since then would
        // have let a late request come through.
        Assert.Empty(game.Sent("readReport"));

        game.Server.Intercept = (route, _) =>
            route.EndsWith("getReports", StringComparison.Ordinal) ? new Reply(500) : null;
        // Closing has to work after the failed fetch, so no loader may be left lying over the
        // window.
        game.Escape().OpenReports().Tap("Close").ShouldNotShow("MailTitle");
    }

    [Scenario]
    public void ReadingTheFirstPrizeAsksForARatingOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.FileReport("eventPrize", new { }).FileReport("eventPrize", new { }).OpenReports().OpenReport(0).Wait(1);
        // The request for a rating lies over the report, so the first Escape closes only that and
        // the page is still there. The second prize must open without it.
        game.ShouldShow(Constants.MODAL_RATE_APP).Escape().Wait(1).ShouldShow("EventPrizeMessageTitle").Escape();
        game.Wait(1).OpenReport(1).Wait(1).ShouldNotShow(Constants.MODAL_RATE_APP).ShouldShow("EventPrizeMessageTitle");
    }

    [Scenario]
    public void AShieldReportsHowItEnded()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(8)));
        // The second shield replaces the first after 10 minutes and runs out within the 6 that
        // follow. This gives two reports: the expiry at index 0 and the replacement at 1.
        game.Wait(TimeSpan.FromMinutes(10))
            .Server.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromMinutes(5)));
        game.Wait(TimeSpan.FromMinutes(6))
            .OpenReports()
            .OpenReport(0)
            .ShouldShow("ShieldDeactivatedReportReasonExpired")
            .Escape()
            .Wait(1);
        game.OpenReport(1)
            .ShouldShow("stood for 10 minutes")
            .ShouldShow("A new shield of 5 minutes has taken its place.");
    }

    /// <summary>Opens the top report without the pause that follows a tap.</summary>
    private static Play Glance(Play game)
    {
        // Calls the button's handler directly, since the pause after a tap would be long enough
        // for the report to count as read. The nine frames must stay shorter than that delay.
        game.ReportRows[0].Node.Require<Button>().Clicked.Invoke();
        return game.Frames(9);
    }
}
