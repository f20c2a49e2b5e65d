/*
 * Builds reports directly from JSON, with no server event behind them, and checks what the records
 * and the details page make of them. Battle supplies one fixed fight in which only the target, the
 * player's side and the winner vary, so a difference on the page comes from those three. The other
 * scenarios cover reports without details, the naming of a wonder and the star rating of bonuses.
 */
namespace Zund.Client.Tests.Reports;

public class ReportRecordTests
{
    private static UIReportDetails Page => GameManager.Instance.uiScripts.uiReportDetails;

    [Scenario]
    public void ABattleIsSeenFromThePlayersSide()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The same fight is a win or a loss depending on which side bears the player's id: it is
        // won when that side is the winner. A winner of "none" is a draw.
        Assert.Equal(
            [BattleResult.Win, BattleResult.Lose, BattleResult.Lose, BattleResult.Win, BattleResult.Draw],
            new[]
            {
                ("attacker", "attacker"),
                ("attacker", "defender"),
                ("defender", "attacker"),
                ("defender", "defender"),
                ("defender", "none"),
            }.Select(it => Battle("Player", ownSide: it.Item1, winner: it.Item2).IsWinner)
        );

        // The player now defends and loses all 50 troops and 1500 of a resource, shown as "-1.5k".
        // The target alone decides what is told: the loss at his castle, only the fallen troops at
        // a gathering place, both armies but no resources at a wonder.
        Page.Show(Battle("Player", "defender", "attacker"));
        game.Wait(1).ShouldShow("ReportResourcesLost").ShouldShow("-1.5k").ShouldNotShow("ReportLostAllTroops");
        Page.Show(Battle("Gathering", "defender", "attacker"));
        game.ShouldShow("ReportLostAllTroops").ShouldNotShow("YourArmy").ShouldNotShow("ReportResourcesLost");
        Page.Show(Battle("Wonder", "defender", "attacker"));
        game.ShouldShow("YourArmy").ShouldShow("EnemyArmy").ShouldNotShow("ReportResourcesLost");
        // In this layout the 17 troops that the attacker killed are shown as prisoners.
        Page.ShowBattleReportBattleRoyale(Battle("Player", "attacker", "attacker"));
        game.ShouldShow("ReportTroopsPrisoners")
            .ShouldShow("17")
            .ShouldNotShow("TroopsSlightlyWounded")
            .ShouldNotShow("ReportGoToMap");
        game.Tap("RallyBattleDetails").ShouldShow("RallyAttackers");
    }

    [Scenario]
    public void EveryKindOpensWithoutItsDetails()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The first half must end in a space, or its last word would run together with the first
        // of the second half and neither kind would be tested.
        const string Kinds =
            "scout gather trade kingTax acceptedInvite kingdomPassExpired eventPrize allianceEventPrize "
            + "allianceGiftLevel dailyAllianceResearch shopEventRewards shopEventExchange firstOccupationReward staminaRefund arenaClosed";
        foreach (var type in Kinds.Split())
        {
            // Only the type and the read mark are given. A brace left in a text means that a
            // placeholder was never filled in, so the page has to cope with the missing values.
            Page.Show(Report.Create(new JsonObject { ["type"] = type, ["read"] = true })!);
            Assert.DoesNotContain(game.Frames(2).Texts, text => text.Contains('{'));
        }
        // These types give no report at all when the details are missing, and callers have to
        // expect null.
        Assert.All(["Attack", "attack", ""], type => Assert.Null(Report.Create(new JsonObject { ["type"] = type })));
    }

    [Scenario]
    public void AShieldLostAtAWonderNamesIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Taken from the game's own definitions, so the number in the JSON and the expected name
        // belong to the same wonder.
        var wonder = Game.Instance.WonderDefinitions[0];
        var report = Report.Create(
            JsonNode.Parse(
                $$"""{ "type": "shieldDeactivated", "details": { "reason": "rally", "wonderType": {{(int)wonder._wonderType}} } }"""
            )
        );
        Assert.EndsWith($"against {wonder.GetLocalizedName()}.", Headline.Of(report!).Body);
    }

    [Scenario]
    public void BonusesAreRatedInStars()
    {
        using var game = Play.Blank();
        var row = Node.With<UIBonusListing>();
        // Among small values 0.05 earns no star, 0.1 and 0.15 one, 0.25 two, and 0.3 and 0.35
        // three. The last two rows show that large values are judged on another scale, where 10
        // earns one star, 30 two and 50 three.
        foreach (
            var (attacker, defender, stars) in new[]
            {
                (0.05f, 0f, (0, 0)),
                (0.15f, 0.05f, (1, 0)),
                (0.1f, 0.25f, (1, 2)),
                (0.35f, 0.3f, (3, 3)),
                (10f, 50f, (1, 3)),
                (50f, 30f, (3, 2)),
            }
        )
        {
            row.Set("", attacker, defender, BattleSide.Attacker);
            Assert.Equal(stars, (row.attackerStars, row.defenderStars));
        }
    }

    /// <summary>
    /// Parses the JSON anew on each call, so the changes made below don't reach another report. The
    /// side must be "attacker" or "defender", the two that the details hold.
    /// </summary>
    private static BattleReport Battle(string target, string ownSide, string winner)
    {
        var (user, report) = (
            Game.Instance.User,
            JsonNode.Parse(
                """
                { "type": "attack", "read": true, "details": {
                  "attacker": { "name": "Hob", "initialTroopsAmount": 90, "troopsLostAmount": 40, "troopsKilledAmount": 17 },
                  "defender": { "name": "Maud", "type": 2, "initialTroopsAmount": 50, "troopsLostAmount": 50, "resourcesLost": { "4": 1500 } } } }
                """
            )!
        );
        var details = report["details"]!;
        (details["targetType"], details["winner"]) = (target, winner);
        details["battleAt"] = new JsonObject { ["x"] = user.X, ["y"] = user.Y };
        // The player's id on one side is what makes that side his own; the other has none. The
        // members list gives the same side its rally.
        details[ownSide]!["id"] = user.Id;
        details[ownSide]!["members"] = new JsonArray(
            new JsonObject { ["player"] = new JsonObject { ["id"] = user.Id } }
        );
        return new(report);
    }
}
