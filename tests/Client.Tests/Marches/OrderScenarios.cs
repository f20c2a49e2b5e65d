/*
 * Sends orders straight through GameManager instead of the screen and follows them until client
 * and server agree again. Send only starts an order; the outcome is there after a wait.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Marches;

public class OrderScenarios
{
    private static GameManager Manager => GameManager.Instance;
    private static bool IsShielded => Game.Instance.ActiveBoosts.Exists(boost => boost.IsPeaceShield);

    [Scenario]
    public void AnArmyMarchesGathersAndIsCalledHome()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var field = game.Nearest(SiteKind.Field);
        Send(field, March.Type.Gather, 300);
        game.Wait(2).ShouldShow("Marching to").ShouldAgreeWithServer();
        Assert.Single(MarchManager.Instance.Marches);

        game.WaitUntil(() => Manager.PlayerGatheringsInfo.Count == 1, 60).Wait(5).ShouldAgreeWithServer();
        // The tile's record shows who is there: it becomes a gathering while the army works and a
        // plain gather point again after the recall.
        Assert.IsType<GatheringCacheResource>(game.MapTile(field).CacheResource);

        Manager.StartGatheringRecall(Manager.PlayerGatheringsInfo[0].gatheringId);
        game.Wait(2).ShouldShow("Returning to").Wait(90).ShouldAgreeWithServer();
        Assert.IsType<GatherPointCacheResource>(game.MapTile(field).CacheResource);
        Assert.Empty(MarchManager.Instance.Marches);
    }

    [Scenario]
    public void OnlyAnOrderThatIsTakenCostsTheShield()
    {
        using var game = Play.From(Saves.Midgame).RaiseShield();

        // The server refuses an attack on an ally, so the shield must outlast the attempt; the
        // accepted order against Aldric then ends it.
        Send(Play.GridOf(game.Lord("Brenna").Summary.Castle), March.Type.Attack, 10);
        game.Wait(1).ShouldShow("ServerTargetIsAlly");
        Assert.True(IsShielded);

        Send(Play.GridOf(game.Lord("Aldric").Summary.Castle), March.Type.Attack, 10);
        game.WaitUntil(() => !IsShielded).ShouldAgreeWithServer();
    }

    [Scenario]
    public void TwoClientsSeeOneFight()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // The second client has its own state. What is read inside guest.Do or guest.Read is the
        // guest's, even through the same static instances.
        var guest = game.Join(Saves.NewPlayer);
        var castle = Play.GridOf(game.Server.With(player => player.Profile.Castle));
        guest.Do(other => other.OpenMap());
        game.LookAtTile(castle);

        Send(castle, March.Type.Attack, 60);
        game.Wait(1);
        Assert.Equal(1, guest.Read(_ => Manager.PlayerIncomingMarches.Count));
        game.WaitUntil(() => MarchManager.Instance.Marches is [{ MarchState: March.State.Battle }], 90);
        guest.Do(other => other.WaitUntil(() => MarchManager.Instance.Marches is [{ MarchState: March.State.Battle }]));

        // Leaves time for the battle and the way home before both clients are compared with the
        // server.
        game.Wait(TimeSpan.FromMinutes(3)).ShouldAgreeWithServer();
        guest.Do(other => other.ShouldAgreeWithServer());
        Assert.True(
            guest.Read(other => other.MapTile(other.Home).CacheResource is CastleCacheResource { HasFire: true })
        );
    }

    /// <summary>
    /// Builds the troops as nested JSON, group "1" holding kind "1", with the given number of
    /// infantry.
    /// </summary>
    private static void Send(Vector2 target, March.Type type, int infantry) =>
        Manager.StartMarch(target, type, 0, new() { ["1"] = new JsonObject { ["1"] = infantry } }, false, false);
}
