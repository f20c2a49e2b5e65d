/*
 * Checks how bonus totals turn into times, speeds and troop numbers, and how boosts are loaded and
 * expire. With puts totals into the shared Game.Instance and returns its Bonuses; the boost
 * scenarios go on to GameManager.LoadBoosts or a loaded player and read ActiveBoosts.
 */
namespace Zund.Client.Tests.Boosts;

public class BonusScenarios
{
    private static Bonuses With(string totals)
    {
        // The new user has no alliance, so alliance bonuses do not count until a scenario sets
        // one.
        Game.Instance.User = new User(new JsonObject());
        Game.Instance.Bonuses.UpdateBonuses(JsonNode.Parse(totals));
        return Game.Instance.Bonuses;
    }

    private static string InAnHour => Clock.UtcNow.AddHours(1).ToString(Utils.ServerDatePattern);

    [Scenario]
    public void EachRuleRoundsInItsOwnWay()
    {
        var bonuses = With("""{ "1": 10, "2": 100, "3": 100, "8": 20, "27": 25 }""");

        // Both round down: 60 / 1.1 = 54.5 gives 54, and 7 / 2 = 3.5 gives 3.
        Assert.Equal((54, 3), (bonuses.GetTrainingRealTime(60), bonuses.GetResearchRealTime(7)));
        // Halves go to the even number: 2.5 gives 2, but 3.5 gives 4.
        Assert.Equal((2, 4), (bonuses.GetNewConstructionRealTime(5), bonuses.GetNewConstructionRealTime(7)));
        // 1000 / (10 * 1.2) = 83.3, rounded down for false and up for null.
        Assert.Equal(
            (83, 84),
            (bonuses.GetRealTroopFromLoad(1000, 10, false), bonuses.GetRealTroopFromLoad(1000, 10, null))
        );
        Assert.Equal(1251, bonuses.GetRealMarchSize(1001, includeHero: true));
    }

    [Scenario]
    public void TotalsAreMergedAndTheAllianceCountsOnlyForMembers()
    {
        With("""{ "9": 5, "31": 40 }""");
        // The new 10 replaces the 5 under key 9, while key 31 keeps its 40.
        var bonuses = With("""{ "9": 10 }""");
        bonuses.UpdateAllianceBonuses(JsonNode.Parse("""{ "9": 20, "09": 30 }"""));

        // A returning attack gets 10 + 40 percent, but one on a monster goes without the 40. The
        // alliance's share is not counted yet.
        Assert.Equal(150, bonuses.GetMarchRealSpeed(100, true, March.Type.ReturningAttack), 3f / 1000);
        Assert.Equal(110, bonuses.GetMarchRealSpeed(100, true, March.Type.ReturningAttackMonster), 3f / 1000);
        Game.Instance.User = new User(new JsonObject { ["allianceId"] = 1 });
        // As a member he gets 10 + 20 + 30 = 60, since "09" is read as key 9 and added.
        Assert.Equal(60, bonuses.GetBonusValue(BonusType.MARCH_SPEED, cmd: null));
    }

    [Scenario]
    public void TheInitialStateGivesBoostsForPassSkinBuildersAndKnownKeys()
    {
        using var game = Play.Blank();
        var bonuses = With("{}");
        // Skin and builder slots are set before LoadBoosts, which makes boosts of them too.
        Game.Instance.ActiveSkin = new ActiveSkin(new JsonObject { ["itemId"] = "2002" });
        Game.Instance.BuilderSlots = new BuilderSlots(new JsonObject { ["2"] = InAnHour, ["3"] = null });

        GameManager.LoadBoosts(
            JsonNode.Parse(
                $$"""
                {
                  "kingdomPass": { "fromKingdomId": 1, "expireAt": "{{InAnHour}}" },
                  "boosts": { "troopAttack": { "finishAt": "{{InAnHour}}", "bonus": 25 }, "troopHealthBooster": {}, "antiScout": { "finishAt": "soon" } },
                  "arenaBoosts": { "marchSize": { "finishAt": "{{InAnHour}}", "bonus": 50 } }
                }
                """
            )!
        );

        // A time of -1 means no end. The empty troopHealthBooster is left out, and the unreadable
        // date of antiScout counts as 0.
        Assert.Equal(
            [
                ("kingdomPassBooster", 3600),
                ("castleSkin", -1),
                ("builderSlot2", 3600),
                ("builderSlot3", -1),
                ("troopAttackBooster", 3600),
                ("antiscoutBooster", 0),
            ],
            Game.Instance.ActiveBoosts.Select(boost => (boost.BoosterName, boost.TimeLeft))
        );
        Assert.Equal(150, bonuses.GetArenaRealMarchSize(100, includeHero: false));

        game.Wait(TimeSpan.FromHours(1));
        Game.Instance.RemoveExpiredBoosts();
        // Boosts without an end survive the hour; the arena bonus runs out as well.
        Assert.Equal(["castleSkin", "builderSlot3"], Game.Instance.ActiveBoosts.Select(boost => boost.BoosterName));
        Assert.Equal(100, bonuses.GetArenaRealMarchSize(100, includeHero: false));
    }

    [Scenario]
    public void ASupplyThatRanOutWhileAwayGivesAnEndedBoost()
    {
        using var game = Play.From(Saves.NewPlayer);
        var id = Game.Instance.AvailableSuppliesItems[0].SuppliesId;

        // The supply's end lies far in the past. Its boost must still be listed, marked as
        // expired, and not be dropped on loading.
        game.LoadPlayer($$"""{"supplies": [{"id": {{id}}, "level": 1, "amount": 1, "slot": 1, "finishAt": 1000}]}""");

        Assert.True(Game.Instance.ActiveBoosts.Single(boost => boost.BoosterName == "suppliesSlot1").Expired);
    }
}
