/*
 * Feeds hand-written server data to the client and checks the marches, rallies and timers it
 * keeps. The data comes in as a whole player through LoadPlayer, as single records through
 * GameManager, or as pushed messages. What is tested above all is merging: a second message about
 * the same id must update what is held, and fields it leaves out must keep their values.
 */
namespace Zund.Client.Tests.Marches;

public class MarchStateTests
{
    private static GameManager Manager => GameManager.Instance;

    [Scenario]
    public void MarchesTakeSlotsAndKeepOneRecordAndTimerEach()
    {
        // Sets the limits by hand, so the free slots below follow from the data alone.
        using var game = Play.From(Saves.NewPlayer);
        (Game.Instance.ActiveMarchesCapacity, Game.Instance.ActiveScoutsCapacity, Game.Instance.MultipleHeroesEnabled) =
            (4, 2, false);
        game.LoadPlayer(
            """
            {
              "activeMarches": [{ "id": 1, "type": 1, "time_left": 60, "commanderId": 7 }, { "id": 2, "type": 4 }, { "id": 3, "type": 13 }],
              "gatherings": [{ "id": 4, "time_left": 90 }],
              "armies": [{ "id": 5, "location": 114693 }]
            }
            """
        );
        // Three of the five trips take march slots and one takes a scout slot, which leaves 4 - 3
        // = 1 and 2 - 1 = 1.
        Assert.Equal((1, 1), (MarchManager.NrOfAvailableMarchesLeft, MarchManager.NrOfAvailableScouts));
        // The location holds both coordinates in one number: 114693 is 7 × 16384 + 5, which gives
        // (5, 7).
        Assert.Equal(new(5, 7), Manager.PlayerArmiesInfo[0].GridPosition);
        var march = Manager.PlayerMarchesInfo[0];

        // Id 1 is known already, so the record held in march changes its type and time but keeps
        // commander 7, which this message does not name.
        Manager.AddPlayerMarchInfo(JsonNode.Parse("""{ "id": 1, "type": 6, "time_left": 30 }"""));
        Manager.AddPlayerGatheringInfo(JsonNode.Parse("""{ "id": 4, "time_left": 10 }"""));

        var timer = Game.Instance.MarchTimers.Single(held => held.MarchID == 1);
        Assert.StartsWith("Returning", timer.Description);
        Assert.Equal((March.Type.ReturningAttack, 7u, 30), (march.MarchType, march.CommanderID, timer.TimeLeft));
        // Still three timers, as before the two updates; a fourth would mean that an update had
        // been taken for a new march.
        Assert.Equal((3, 1), (Game.Instance.MarchTimers.Count, MarchManager.NrOfAvailableMarchesLeft));
        Assert.Equal(10, Assert.Single(Game.Instance.GatheringTimers).TimeLeft);

        Manager.ResetData();
        Assert.False(MarchManager.HasActiveMarches);
    }

    [Scenario]
    public void IncomingMarchesCountDownAndAShieldTurnsBackAllButRallies()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                { "incomingMarches": [{ "id": 1, "type": 1, "time_left": 3 }, { "id": 2, "type": 4 }, { "id": 3, "type": 14, "time_left": 60 }] }
                """
            );
        game.Wait(5.5);
        // The time stops at 0 for the march that had 3 seconds, a missing time_left counts as 0,
        // and 60 has come down to 55.
        Assert.Equal([0, 0, 55], Manager.PlayerIncomingMarches.Select(march => march.TimeLeft));

        Manager.AddPieceShield();

        game.ShouldShow("Peace Shield Raised");
        // Only id 3, the one of type 14, outlasts the shield.
        Assert.Equal(3, Assert.Single(Manager.PlayerIncomingMarches).Id);
    }

    [Scenario]
    public void ARallyIsAnnouncedJoinedUpdatedAndCancelled()
    {
        using var game = Play.From(Saves.Midgame);
        var user = Game.Instance.User;
        // The start lies 20 minutes ahead while the rally lasts 30, so the timer must report a
        // full length of 1800 seconds with about 1200 left.
        var startAt = Clock.UtcNow.AddMinutes(20).ToString(Utils.ServerDatePattern);
        var joining =
            $$"""{ "rallyId": 900, "member": { "player": { "id": {{user.Id}} }, "troops": { "1": { "1": 500, "3": 20 }, "9": { "1": 7 } } } }""";

        // The member overtakes the rally.
        game.Push("onRefreshRallyMember", joining)
            .Push(
                "onRefreshRally",
                $$"""
                {
                  "minutes": 30, "startAt": "{{startAt}}", "waitingFor": 2, "hero": {},
                  "owner": { "id": 900, "allianceId": {{user.AllianceId}} },
                  "target": { "id": 8, "item": { "type": "Fort", "level": 3 } }
                }
                """
            );
        game.ShouldShow("rallying against Monster Fort Level 3").Wait(1);
        var timer = Assert.Single(Game.Instance.StartRallyTimers);
        Assert.Equal(1800, timer.RealTime);
        Assert.InRange(timer.TimeLeft, 1195, 1200);

        // A partial update: waitingFor, hero and the target's id and level are absent and must
        // survive, while the coordinates are added to the same target.
        game.Push(
            "onRefreshRally",
            """{ "owner": { "id": 900 }, "troopsRallied": 520, "target": { "coordinates2D": { "x": 4, "y": 5 } } }"""
        );
        var rally = Game.Instance.Rallies[900];
        Assert.Empty(Game.Instance.DefensiveRallies);
        Assert.Equal(
            (520u, true, true, true),
            (rally.TroopsRallied, rally.WaitingForMembers, rally.HasHero, rally.CountsAsMarch)
        );
        Assert.Equal(
            (8u, 3, new Vector2(4, 5)),
            (rally.Target!.ID, rally.Target.TargetLevel, rally.Target.Coordinates)
        );
        // The member sent ahead of its rally was kept and then attached. Its 500 and 20 make 520;
        // the 7 in group "9" are not counted.
        Assert.Equal(520u, rally.Members[(uint)user.Id].GetTotalTroops());

        game.Push("onRefreshRally", """{ "owner": { "id": 900 }, "cancelled": 1 }""");
        Assert.Equal((0, 0), (Game.Instance.Rallies.Count, Game.Instance.StartRallyTimers.Count));
        // The timer taken out of the list must also have run out, for whoever still holds it.
        Assert.True(timer.TimeLeft <= 0);
    }

    [Scenario]
    public void NewsOfAMemberIsDroppedWhenItsRallyComesTooLate()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Four seconds are longer than the client keeps a member whose rally is unknown, so the
        // rally starts with none.
        game.Push("onRefreshRallyMember", """{ "rallyId": 900, "member": { "player": { "id": 77 } } }""").Wait(4);
        game.Push(
            "onRefreshRally",
            """{ "owner": { "id": 900, "allianceId": 55 }, "target": { "item": { "type": "Player" } } }"""
        );

        game.ShouldShow("RallyStartedAgainstYouMessage").Wait(1);
        Assert.Empty(Game.Instance.DefensiveRallies[900].Members);
    }
}
