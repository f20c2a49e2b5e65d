/*
 * Plays whole games against a local server and checks what the client tells the player about
 * marches heading his way. The marches come from two sources: a lord or a second human sends one
 * through the server, or the test pushes a bare onRefreshIncomingMarch message, which
 * onFinishIncomingMarch with the same id takes back. The scenarios then go through the HUD by the
 * texts and names on screen and check which window, arrow or map position a tap leads to. Each
 * begins from a named save and ends its game through the using declaration, so the client's static
 * singletons are read only while that game runs.
 */
using SiteKind = Zund.LocalServer.SiteKind;

namespace Zund.Client.Tests.Marches;

public class IncomingMarchScenarios
{
    private const int EightHoursOfPeace = 205;

    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// Walks the UI tree afresh at each enumeration, so a WaitUntil condition that reads it follows
    /// the buttons as they change. The Single() calls below also require that just one warning is
    /// up at that moment.
    /// </summary>
    private static IEnumerable<int> Warnings =>
        UIManager
            .Instance.Node.GetAllInChildren<IncomingMarchesWarningButton>()
            .Select(button => button.attachedMarch.Id);

    [Scenario]
    public void AHighWatchtowerShowsAllOfAnAttack()
    {
        using var game = Play.From(Saves.Maxed);
        var morgause = game.Lord("Morgause").Attacks();
        game.Wait(1).ShouldShow("incoming_frame").Tap("HudIncoming").Tap("A march is heading for Leofric");
        game.ShouldShow("Name: Morgause")
            .ShouldShow("Sovereign Morgause")
            .ShouldShow("8. Troop")
            .ShouldShow("Arrives in")
            .ShouldShow("IncomingMarchSeeEnemy");

        // The army is called home on the server while its details are still open, so the window
        // itself has to turn to the finished state. Its button must still work then and lead out
        // of the city view.
        morgause.With(LocalServer.Marches.Expeditions.BringAllHome);
        game.ShouldShow("IncomingMarchFinished")
            .Tap("IncomingMarchSeeEnemy")
            .Wait(2)
            .ShouldNotShow("HudIncoming")
            .ShouldNotShow("incoming_frame");
        Assert.False(GameManager.inCityView);
    }

    [Scenario]
    public void WithoutAWatchtowerTheWarningLeadsToBuildingOne()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Push("onRefreshIncomingMarch", new { id = 1, type = (int)March.Type.Trade });
        game.Tap("HudIncoming").ShouldShow("IncomingMarchOfFriend").ShouldNotShow("Guide Arrow");
        // Takes the trade march away again, so that the sign tapped next can only stand for
        // Morgause's attack.
        game.Push("onFinishIncomingMarch", new { id = 1 }).Wait(5);

        game.Lord("Morgause").Attacks();
        game.Wait(1).Tap("HudIncoming").ShouldShow("WatchtowerBuildingLongDescription").ShouldNotShow("Guide Arrow");

        // A higher castle allows one.
        Game.Instance.BuildingLimits[BuildingsTypes.WATCHTOWER][1] = 1;
        game.Wait(5).Tap("HudIncoming").Wait(1);
        Assert.Equal(Sights.BuildButton, game.Find<GuideArrow>("Guide Arrow").Node.Parent);
    }

    /// <summary>
    /// Each row names a tower level, a text it reveals and one it still withholds. Most withheld
    /// texts turn up in a later row: "Sovereign Morgause" is hidden at 14 and shown at 16, which
    /// pins the step between the two.
    /// </summary>
    [Scenarios]
    [InlineData(2, "A march is heading", "March type")]
    [InlineData(4, "March type: Attack", "Morgause")]
    [InlineData(6, "Name: Morgause", "Arrives in")]
    [InlineData(12, "~", "8. Troop")]
    [InlineData(14, "InfantryTroops", "Sovereign Morgause")]
    [InlineData(16, "Sovereign Morgause", "Level: ")]
    [InlineData(20, "IncomingMarchResearch", "IncomingMarchSeeEnemy")]
    public void ALowerOneShowsLess(int level, string shown, string hidden)
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player =>
        {
            var buildings = player.Get<LocalServer.City.Town>().Buildings;
            var (tile, tower) = buildings.Single(building =>
                building.Value.Type == LocalServer.City.BuildingType.Watchtower
            );
            buildings[tile] = tower with { Level = level };
        });

        // The level was changed on the server only, so the client starts again and logs in to read
        // it before the attack is sent.
        game.Relaunch(again =>
        {
            again.LogIn().Lord("Morgause").Attacks();
            again.Tap("HudIncoming").Tap("watchtower_attack_icon").Wait(1).ShouldShow(shown).ShouldNotShow(hidden);
        });
    }

    [Scenario]
    public void WarningsTakeTurnsAlsoWhenOneHasGone()
    {
        using var game = Play.From(Saves.Midgame);
        for (var id = 1; id <= 3; id++)
            game.Push("onRefreshIncomingMarch", new { id, type = 1 });

        game.Wait(0.5);
        Assert.Equal([1], Warnings);
        // A press counts whoever's turn has just begun.
        var sign = game.Find("HudIncoming").Widget.ScreenRect.Center;
        // The turns run 1, 2, 3. March 1 ends during the turn of 3, so the next turn must skip to
        // 2. March 2 then ends during its own turn, and 3 has to replace it within the shorter
        // limit of 1 and stay.
        game.WaitUntil(() => Warnings.Single() == 2, 5).TapAt(sign).ShouldShow("WatchtowerIncomingMarches").Escape();
        game.WaitUntil(() => Warnings.Single() == 3, 5).Push("onFinishIncomingMarch", new { id = 1 });
        game.WaitUntil(() => Warnings.Single() == 2, 3).Push("onFinishIncomingMarch", new { id = 2 });
        game.WaitUntil(() => Warnings.Single() == 3, 1).Wait(4);
        Assert.Equal([3], Warnings);
    }

    [Scenario]
    public void ARivalBoundForTheSameFieldIsPointedOut()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Order(March.Type.Gather, game.Nearest(SiteKind.Field)).Lord("Morgause").HeadsForTheSameField();

        game.Tap("HudMarches").ShouldShow("Another army is bound there too").Escape();
        game.Tap("HudIncoming").Tap("Another army is bound for").Wait(1).ShouldNotShow("WatchtowerIncomingMarches");
        game.Wait(TimeSpan.FromMinutes(20)).ShouldAgreeWithServer();
        Assert.Empty(Manager.PlayerIncomingMarches);
    }

    [Scenario]
    public void ARivalBoundForTheFieldThatThePlayerHoldsLeadsThere()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var field = game.Nearest(SiteKind.Field);
        // The camera is moved 60 tiles off along both axes first; otherwise the closing distance
        // check would pass without the tap having moved anything.
        game.Occupy(field).LookAtTile(game.Home + new Vector2(60, 60));
        var march = new
        {
            id = 7,
            type = (int)March.Type.Gather,
            targetCoordinates = new { x = field.X, y = field.Y },
        };

        game.Push("onRefreshIncomingMarch", march).Tap("HudIncoming").Tap("IncomingMarchTowardsTile").Wait(2);
        game.ShouldNotShow("WatchtowerIncomingMarches");
        Assert.InRange(Vector2.Distance(field, MapController.Instance.CurrentGridReferencePoint), 0, 2);
    }

    [Scenario]
    public void AShieldHidesNoAttackOnGatherers()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(EightHoursOfPeace, 1).OpenMap();
        game.Occupy(game.Nearest(SiteKind.Field, site => site.Level > 1)).Lord("Morgause").AttacksGatherers();

        // The shield is raised only once the attack is under way, so the warning has to outlast
        // the change and still open the attack's details.
        game.Wait(1).Tap("Items").Tap("ItemsTabOther").Tap("peaceShield").Tap("Use");

        game.ShouldShow("ShieldActivatedNotificationTitle").Wait(5).ShouldAgreeWithServer().ShouldRecover();
        game.Tap("HudIncoming").Tap("IncomingMarchTowardsTile").Wait(1);
        game.ShouldShow("March type: Attack", "IncomingMarchTowardsTile").ShouldLookRight();
    }

    [Scenario]
    public void AnotherHumansRallyIsSeenFromBothSides()
    {
        using var game = Play.From(Saves.Midgame);
        // A small castle without an alliance is spared.
        var guest = game.Join(Saves.Maxed).Do(other => other.WithoutAlliance());
        game.CallRally(guest.Read(other => other.Home), 60);

        guest.Do(other =>
        {
            other.ShouldShow("RallyStartedAgainstYouMessage").OpenHallOfWar();
            other.Tap("<OAK>Rowena").ShouldShow("Rally starts in").ShouldRecover();
        });
        game.Wait(TimeSpan.FromSeconds(280));
        // The warning is due at the latest 310 seconds after the guest has read the rally: 280
        // waited through and up to 30 more here.
        guest.Do(other => other.WaitUntil(() => other.Shows("HudIncoming"), 30).ShouldAgreeWithServer());
        game.Wait(TimeSpan.FromMinutes(10)).DismissLevelUps().ShouldAgreeWithServer();
        guest.Do(other => other.Wait(1).ShouldNotShow("HudIncoming").ShouldAgreeWithServer());
    }
}
