/*
 * Brings about battles, hunts, events, research and notices on the local server, then opens the
 * resulting reports in the game and takes their pictures. A typical path sends a march or calls
 * the server, waits for the outcome, and ends in Show, which goes through OpenLatest and RowOf to
 * find the newest report of a type. Some methods open reports by row number instead, so the order
 * in which they cause things decides which report they picture. The server and the game's clock
 * are shared along a chain, so steps can't be reordered freely.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Events;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Quests;
using FiledReport = Zund.LocalServer.Reports.Report;
using March = tovo.Marches.March;

namespace Zund.Harness;

/// <summary>Every report here is filed by the server, because the thing has happened.</summary>
internal static class ReportsGallery
{
    private const int KingdomPassItem = 201;
    /// <summary>
    /// Counts from the day on which the Midgame save stands, since the jump is relative. A save
    /// with another date needs another number.
    /// </summary>
    private const int DaysToHalloweenFair = 232;

    [Gallery(Saves.NewPlayer)]
    public static void Empty(Play game) => game.OpenReports();

    [Gallery(Saves.Maxed)]
    public static void Offence(Play game)
    {
        var castle = game.CastleOf("Aldric");
        // A single soldier is sent so that the attack fails, which gives the report pictured as
        // Routed.
        game.Order(March.Type.Attack, castle, 1).AwaitMarches();
        game.Order(March.Type.Scout, castle, 0).AwaitMarches();
        game.Overrun("Aldric");
        // Rows run from newest to oldest. Overrun came last and is row 0, the scouting is row 1
        // and the lost attack is row 2.
        game.OpenReports().Picture("List").OpenReport(0).Picture("Victory").Escape().Wait(1);
        game.OpenReport(1)
            .Picture("Scout")
            .Wheel(-12)
            .Wait(1)
            .Picture("Findings")
            .Escape()
            .Wait(1)
            .OpenReport(2)
            .Picture("Routed");
    }

    [Gallery(Saves.Midgame)]
    public static void Defence(Play game)
    {
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).AwaitMarches();
        game.Order(March.Type.Scout, game.CastleOf("Aldric"), 0).AwaitMarches();
        game.Lord("Aldric").Scouts();
        game.Wait(TimeSpan.FromMinutes(10)).Lord("Aldric").Attacks();
        game.Wait(TimeSpan.FromMinutes(20)).DismissLevelUps().OpenReports();
        // The names follow the list, newest first, so they reverse the order of events above:
        // Aldric's attack is row 0, his scouting row 1, the player's scouting row 2 and the
        // gathering row 3.
        foreach (var (row, name) in "Battle Scouted Scout Gather".Split().Index())
            game.OpenReport(row).Picture(name).Escape().Wait(1);
        game.Tap("Tick").Wait(1).Picture("List");
    }

    [Gallery(Saves.Maxed)]
    public static void Garrison(Play game)
    {
        var castle = game.CastleOf("Aldric");
        game.Order(March.Type.Attack, castle, 2_000).AwaitMarches();
        // The ally's 600 troops must arrive before the scout does, or the report would show no
        // guests. That is why ten minutes pass before the scout leaves.
        game.Lord("Morgause")
            .With(ally => ally.SendMarch(MarchType.Reinforce, Play.TileOf(castle), ally.Detach(count: 600)));
        game.Wait(TimeSpan.FromMinutes(10)).Order(March.Type.Scout, castle, 0).AwaitMarches();
        game.OpenLatest("scout").Wheel(-12).Wait(1).Picture("Guests");
        game.Wheel(-14).Wait(1).Picture("Buildings");
    }

    [Gallery(Saves.Midgame)]
    public static void Hunts(Play game)
    {
        game.Hunt(level: 3, troops: 5_000).Show("monsterAttack", "FirstKill");
        // The same path as above with 25 troops against a higher level, to get a defeat.
        game.Hunt(level: 4, troops: 25).Show("monsterAttack", "MonsterLost");
    }

    [Gallery(Saves.Maxed)]
    public static void Forts(Play game)
    {
        var fort = game.PutSite(SiteKind.Fort, 1);
        // The rally is cancelled at once, so what comes back is a refund of stamina and not a
        // battle report.
        game.CallRally(fort).OnServer(player => player.Ask("city.cityHandler.cancelRally"));
        game.AwaitMarches().Show("staminaRefund", "Stamina");
        game.CallRally(fort, 20).AwaitMarches().Show("rally", "Lost");
        // Called on the server with 30,000 troops, so that the same fort which beat the small
        // rally now falls.
        game.Server.With(player => player.CallRally(Play.TileOf(fort), player.Detach(count: 30_000)));
        game.AwaitMarches().Show("rally", "Won").OpenReports().Picture("List");
    }

    [Gallery(Saves.Midgame)]
    public static void Fair(Play game)
    {
        // The server takes the season from the day on which it starts.
        game.Jump(TimeSpan.FromDays(DaysToHalloweenFair)).Server.Reboot();
        game.Server.Restart();
        game.ComeBackAfter(0);
        // The reward doesn't come with a given hunt, so up to ten are made until its report
        // exists. If none has brought it, OpenLatest below throws and names the missing type.
        for (var hunts = 0; hunts < 10 && game.RowOf("shopEventRewards") < 0; hunts++)
            game.Hunt(level: 2, troops: 5_000);
        game.Show("monsterAttack", "Halloween").OpenLatest("shopEventRewards").Picture("Tokens");
        game.Tap(Stage.Root.GetInChildren<ShopEventRewardReportRow>()!.Node).Picture("Tooltip");
        game.ComeBackAfter(7).Show("shopEventExchange", "Exchange");
    }

    [Gallery(Saves.Midgame)]
    public static void Events(Play game)
    {
        game.OnServer(player => player.Score("trainTier", 100_000, level: 2));
        game.Wait(4).Show("eventPrize", "Threshold").ComeBackAfter(3.4).Show("eventPrize", "Rank");
        game.Server.With(player =>
        {
            // Deed and starting level are read from the announced event's first rule, so the score
            // counts whichever alliance event the calendar holds. An alliance event must be
            // announced at the player's present time, or the lambda throws.
            var rule = Calendar.Announced(EventKind.Alliance, player.Now)!.Rules[0];
            player.Score(rule.Deed, 10_000_000, rule.From);
        });
        game.Wait(4).Show("allianceEventPrize", "Alliance");
        game.ComeBackAfter(1).Show("allianceEventPrize", "AllianceRank").OpenReports().Picture("List");
    }

    [Gallery(Saves.Maxed)]
    public static void Crown(Play game)
    {
        game.Crown().Wait(4).Show("firstOccupationReward", "Occupation");
        game.AwaitFrom("Brenna", "sendResources").Show("trade", "Trade").Show("kingTax", "Tax");
    }

    [Gallery(Saves.Midgame)]
    public static void Allies(Play game)
    {
        game.Lord("Pippin").Asks("city.facebookHandler.setReferrer", new { Game.Instance.ReferralCode });
        game.Wait(4).Show("acceptedInvite", "Invite");
        // Packs are bought until the gift level report appears, with 200 as the limit that stops
        // an endless loop.
        for (var packs = 0; packs < 200 && game.RowOf("allianceGiftLevel") < 0; packs++)
            game.Lord("Brenna").Does("buyPack");
        game.Wait(4).Show("allianceGiftLevel", "GiftLevel");

        // Rank and research are put in place first, as the requests below start level 2 of one
        // research and donate to level 2 of the other, and level 1 of both is set here.
        game.WithAllianceRank(4).WithLordsResearch().WithAllianceResearch(AllianceResearchType.RESEARCH, 1, missing: 0);
        game.WithAllianceResearch(AllianceResearchType.ALLIANCE_HELP, 1);
        // Brenna donates twice and Corwin once, and the player adds a donation below, so the donor
        // reports have more than one lord to list.
        game.Lord("Brenna").Does("donate").Does("donate");
        game.Lord("Corwin").Does("donate");
        game.Server.With(player =>
        {
            player.Ask(
                "city.allianceHandler.startResearch",
                new { type = (int)AllianceResearchType.RESEARCH, level = 2 }
            );
            player.Ask(
                "city.allianceHandler.donateToResearch",
                new { type = (int)AllianceResearchType.ALLIANCE_HELP, level = 2 }
            );
        });
        // One long absence covers the finished research as well as the daily and weekly donor
        // reports, so the three can be shown without waiting again.
        game.ComeBackAfter(8).Show("unlockedAllianceResearch", "Research");
        game.Show("dailyAllianceResearch", "DaysDonors").Show("weeklyAllianceResearch", "WeeksDonors");
    }

    [Gallery(Saves.Midgame)]
    public static void Notices(Play game)
    {
        var field = game.Nearest(SiteKind.Field);
        // The field is removed while the march is still on its way, so the troops arrive to find
        // nothing to gather.
        game.Order(March.Type.Gather, field).Server.InWorld(world => world.Land.Remove(Play.TileOf(field)));
        game.AwaitMarches().Show("gather", "NothingGathered");
        // Attacking while the shield is up is what ends it, so the shield must be raised before
        // the order is given.
        game.RaiseShield().Wait(TimeSpan.FromMinutes(20)).Order(March.Type.Attack, game.CastleOf("Aldric"));
        game.AwaitMarches().Show("shieldDeactivated", "Shield").GiveItems(KingdomPassItem, 1);
        game.Server.With(player =>
        {
            // The supply slot is unlocked directly in the town's data before the request to equip
            // slot 1.
            player.Get<Town>().Researches[ResearchType.UnlockSupplySlot] = 1;
            player.Ask(
                "city.heroHandler.equipSupply",
                new
                {
                    id = 3,
                    level = 1,
                    slot = 1,
                }
            );
            player.Ask("city.cityHandler.useItem", new { id = KingdomPassItem });
        });
        // Raises for each daily task a feat with that task's own type, object and amount, so the
        // agenda is fulfilled whatever tasks it drew.
        game.Server.With(player =>
            player
                .Get<DailyAgenda>()
                .Tasks.ForEach(task => player.Raise(new Feat(task.Goal.Type, task.Goal.What, task.Goal.HowMany)))
        );
        // The supply, the pass and the day's tasks were all set going above, so a single absence
        // yields their three reports.
        game.ComeBackAfter(1.1).Show("supplyExpired", "Supply").Show("kingdomPassExpired", "Pass");
        game.Show("dailyTasks", "DailyTasks");
        game.OpenReports().Picture("List");
    }

    [Gallery(Saves.Midgame)]
    public static void Arena(Play game)
    {
        var loot = game.EnterArena().Nearest(SiteKind.Field);
        // WaitUntil asks the server for the report itself, as RowOf stays at -1 until one is
        // filed. The last number limits the wait.
        game.OpenTile(loot).Tap("TileOccupy").SendMarch().WaitUntil(() => game.RowOf("gather") >= 0, 180);
        // The rival is weakened before it is scouted and attacked, and the same tile serves for
        // both.
        var rival = game.WeakenNearestRival(400);
        game.OpenTile(rival).Tap("TileScout").Tap("TileSendScout").WaitUntil(() => game.RowOf("scout") >= 0, 20);
        game.Wait(11).OpenTile(rival).Tap("TileAttack").SendMarch().WaitUntil(() => game.RowOf("attack") >= 0, 90);
        game.ShowOfMatch("gather_icon", "Gather").ShowOfMatch("scout_icon", "Scout");
        // The match reports are pictured before the rivals are outlasted, because they are opened
        // from the arena's own tab. The closing report is found in the ordinary list.
        game.ShowOfMatch("attack_icon", "Battle", "Bonuses")
            .OutlastRivals()
            .ShouldRecover()
            .Show("arenaClosed", "Result");
    }

    /// <summary>
    /// Opens a match report by its icon and pictures its top. If a second name is given, it scrolls
    /// down and pictures the rest; null skips that. Two escapes then lead back out, so that calls
    /// can be chained.
    /// </summary>
    private static Play ShowOfMatch(this Play game, string icon, string top, string? rest = null)
    {
        game.Tap("Arena ReportsTab").Tap(icon).Wait(1).Picture(top);
        if (rest != null)
            game.Wheel(-40).Wait(1).Picture(rest);
        return game.Escape().Wait(1).Escape().Wait(1);
    }

    /// <summary>
    /// Puts a new monster of the wanted level on the map for each call, so repeated hunts don't
    /// depend on one that has already been beaten.
    /// </summary>
    private static Play Hunt(this Play game, int level, int troops)
    {
        var monster = Play.TileOf(game.PutSite(SiteKind.Monster, level));
        game.Server.With(player => player.SendMarch(MarchType.AttackMonster, monster, player.Detach(count: troops)));
        return game.AwaitMarches();
    }

    /// <summary>Where the latest report of a type stands in the list; -1 if there is none.</summary>
    private static int RowOf(this Play game, string type) =>
        game.OnServer(player =>
            player
                .PeekAll<FiledReport>()
                .OrderByDescending(report => report.Id)
                .ToList()
                .FindIndex(report => report.Type == type)
        );

    private static Play OpenLatest(this Play game, string type)
    {
        // Or the rating prompt would take the report's place.
        GameManager.shouldShowRateMyApp = false;
        game.DismissLevelUps().OpenReports();
        // The row is worked out from the server's reports by falling Id and used as a position on
        // screen, so the list in the game must have the same order. A type with no report gives -1
        // and ends in the exception.
        return game.RowOf(type) is >= 0 and var row
            ? game.OpenReport(row)
            : throw new InvalidOperationException($"No {type} report was filed");
    }

    /// <summary>
    /// The first Escape closes the report and the second the list, so the next Show starts from the
    /// same place.
    /// </summary>
    private static Play Show(this Play game, string type, string picture) =>
        game.OpenLatest(type).Picture(picture).Escape().Wait(1).Escape().Wait(1);
}
