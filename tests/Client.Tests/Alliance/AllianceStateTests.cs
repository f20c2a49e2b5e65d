/*
 * Feeds small pieces of JSON to the client's alliance model and checks the state it derives:
 * research levels, donation chances, gifts, help requests, reinforcements and prizes. The first
 * tests replace the configuration or player data through LoadConfig and LoadPlayer, later ones
 * send single server messages with Push, and the last two build their objects directly without a
 * game. Where a test makes several calls in a row they build on each other, so each expectation
 * depends on the messages before it.
 */
namespace Zund.Client.Tests.Alliances;

public class AllianceStateTests
{
    /// <summary>
    /// Researches are keyed by type and then by level. totalBonus is the running sum of bonus, 2
    /// and then 2 + 3 = 5, and type 4 stays locked until type 3 has reached level 1.
    /// </summary>
    private const string Config = """
        { "allianceDonation": { "maxChancesPerDay": 5 },
          "allianceResearches": {
            "3": { "1": { "bonus": 2, "totalBonus": 2 }, "2": { "bonus": 3, "totalBonus": 5 } },
            "4": { "1": { "bonus": 1, "totalBonus": 1, "requirements": { "3": 1 } } } } }
        """;

    private static Game State => Game.Instance;

    [Scenario]
    public void ResearchRunsUntilItsLevelIsReportedComplete()
    {
        // The level key names the level being worked on, one above the level reached, so "1" means
        // that nothing is finished yet. Type 99 has no definition in Config and must not disturb
        // the loading.
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig(Config)
            .LoadPlayer(
                """
                { "allianceResearch": {
                    "allianceResearchTimer": { "type": 3, "level": 1, "time_left": 60 },
                    "allianceResearches": { "3": { "1": { "researchPoints": 0, "recommended": "true" } }, "99": { "1": {} } } } }
                """
            );
        var (first, second) = (State.AllianceResearchDefinitions[3], State.AllianceResearchDefinitions[4]);
        Assert.Equal((ResearchState.InProgress, ResearchState.Locked), (first.GetState(), second.GetState()));
        Assert.Equal(AllianceResearchType.CONSTRUCTION, State.RecommendedAllianceResearchType);

        // Key "2" reports level 1 as finished. That ends the running research although its 60
        // seconds have not passed, sets the bonus to 2 and meets the requirement of type 4.
        State.SetAllianceResearchInfo(
            JsonNode.Parse("""{ "3": { "2": { "researchPoints": 0, "recommended": "True" } } }""")
        );
        Assert.Equal((ResearchState.Active, ResearchState.Active), (first.GetState(), second.GetState()));
        Assert.Equal(2, first.Player.CurrentLevelBonus);
        Assert.Null(State.AllianceResearchInProgress);
        // The recommendation is gone although the entry says "True"; only the lower-case "true" of
        // the first message has set it.
        Assert.Equal(AllianceResearchType.NONE, State.RecommendedAllianceResearchType);

        // Level 3 is not defined for this type, so a report that names it means the last level, 2,
        // is finished and the full bonus of 5 applies.
        State.SetAllianceResearchInfo(JsonNode.Parse("""{ "3": { "3": {} } }"""));
        Assert.Equal((ResearchState.MaxLevel, 5), (first.GetState(), first.Player.CurrentLevelBonus));
    }

    [Scenario]
    public void DonationChancesRegrowEveryHalfHour()
    {
        using var game = Play.From(Saves.NewPlayer).LoadConfig(Config);
        var chance = new AllianceResearchDonated.Chance(null);

        // 1000 thousandths are one chance and take 1800 seconds, so 2500 means 2 chances with 900
        // seconds to go. Remaining time is rounded up: from 999 the last thousandth takes 1.8
        // seconds, leaving 1 after one second and a new chance after two. 4000 plus 9000 seconds
        // would make 9 chances but stops at the configured 5.
        foreach (
            var (thousandths, wait, chances, untilNext) in new[]
            {
                (2500, 0, 2, 900L),
                (2500, 900, 3, 1800),
                (999, 1, 0, 1),
                (999, 2, 1, 1800),
                (4000, 9000, 5, 1800),
            }
        )
        {
            chance.UpdateServerChance(thousandths);
            game.Time.Advance(TimeSpan.FromSeconds(wait));
            Assert.Equal((chances, untilNext), (chance.ChanceAmount, chance.RemainingSeconds));
        }
    }

    [Scenario]
    public void AGiftHidesItsRewardUntilItIsOpened()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                { "allianceGifts": [
                    { "giftType": 1, "status": "available", "reward": { "gold": 5 }, "expireAt": "2001-01-01T00:00:00.000Z" },
                    { "giftType": 100, "status": "available", "reward": { "gold": 1500 } },
                    { "giftType": 1, "status": "collected", "reward": { "loyaltyPoints": 20 }, "expireAt": "2001-01-01T00:00:00.000Z" } ] }
                """
            );

        // Only the first gift counts as expired. The second has no expiry date, and the third was
        // collected, so its past date no longer matters.
        Assert.Equal(
            [("", true), ("1,500", false), ("20 Alliance Points", false)],
            State.PlayerAllianceGifts.Select(gift => (gift.Reward, gift.IsExpired))
        );
    }

    [Scenario]
    public void AHelpRequestStaysOnlyWhileThePlayerCanHelp()
    {
        using var game = Play.From(Saves.Midgame);
        var me = State.User.Id;
        // Pushes one request that wants two helps and returns the length of the list it belongs
        // to: the player's own requests or those of others.
        int Waiting(int userId, string rest)
        {
            game.Push(
                "onHelpRequest",
                $$"""{ "userId": {{userId}}, "type": "research", "helps_requested": 2, {{rest}} }"""
            );
            return (userId == me ? State.UserHelpRequests : State.getHelpRequests()).Count;
        }

        Assert.Equal(1, Waiting(900, """ "helps_received": 0 """));
        // The second push from user 900 updates the request already listed, so the count stays at
        // 1 and does not grow to 2.
        Assert.Equal(1, Waiting(900, """ "helps_received": 1, "helpers": { "901": 1 } """));
        // Help is still wanted, but the player is now among the helpers and can do no more, so the
        // request leaves his list.
        Assert.Equal(0, Waiting(900, $$""" "helps_received": 1, "helpers": { "{{me}}": 1 } """));
        Assert.Equal(1, Waiting(me, """ "helps_received": 1 """));
        Assert.Equal(0, Waiting(me, """ "helps_received": 2 """));
    }

    [Scenario]
    public void OnlyARefreshReplacesOrEndsAReinforcement()
    {
        using var game = Play.From(Saves.Midgame);
        // Returns the troops held for player 8 after the push, or null if the entry is gone.
        uint? Troops(string push, int count)
        {
            game.Push(push, $$"""{ "playerId": 8, "troopCount": {{count}} }""");
            return State.ActiveReinforcements.TryGetValue("Player_8", out var held) ? held.Troops : null;
        }

        Assert.Equal(10u, Troops("onReinforcementsSent", 10));
        game.ShouldShow("ReinforcementSentMessageTitle");
        // A repeated "sent" message leaves the 10 troops as they are. Only the refresh message
        // overwrites the number, and a refresh with 0 removes the entry.
        Assert.Equal(10u, Troops("onReinforcementsSent", 20));
        Assert.Equal(30u, Troops("onRefreshReinforcementsSent", 30));
        Assert.Null(Troops("onRefreshReinforcementsSent", 0));
    }

    [Fact]
    public void APrizeRangeCoversEachOfItsRanks()
    {
        // The range key carries its own quotation marks inside the JSON name, and these must be
        // stripped before it is split. Ranks 1 and 2 then both get item 8, the item without an id
        // adds nothing, and rank 4 is kept without items.
        var prizes = new DonationPrizes(
            JsonNode.Parse("""{ "daily": { "\"1-2\"": { "items": [{ "id": 8 }, {}] }, "4": {} } }""")
        );

        Assert.Equal(
            ["1:8", "2:8", "4:"],
            prizes.DailyPrizes.Select(rank => $"{rank.Key}:{string.Concat(rank.Value)}")
        );
    }

    /// <summary>
    /// Enum.GetValues sorts by value, so Skip(1) leaves out just the lowest member. Any research
    /// type added later is checked without a change here.
    /// </summary>
    [Fact]
    public void EveryResearchHasATitleADescriptionAndAnIconName() =>
        Assert.All(
            Enum.GetValues<AllianceResearchType>().Skip(1).Select(type => new AllianceResearch(null, $"{(int)type}")),
            research =>
                Assert.DoesNotContain(
                    "",
                    new[]
                    {
                        research.GetResearchTitle(),
                        research.GetResearchDescription(),
                        AllianceResearchConfig.GetAllianceResearchIconName(research.Config.Type),
                    }
                )
        );
}
