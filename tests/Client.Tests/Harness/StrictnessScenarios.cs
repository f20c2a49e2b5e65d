/*
 * Checks that a scenario fails on faults that it does not assert itself, and that two clients can
 * play on one server without mixing their screens. Cause sets off the fault, and the frames after
 * it let the failure come out as a PlayException.
 */
namespace Zund.Client.Tests;

public class StrictnessScenarios
{
    [Scenarios]
    [InlineData("error", "Something is off")]
    [InlineData("pushes", "The task queue is full")]
    [InlineData("route", "ServerUnknownRoute")]
    public void AScenarioFailsOn(string fault, string message)
    {
        using var game = Play.From(Saves.NewPlayer);
        var failure = Assert.Throws<PlayException>(() =>
        {
            Cause(fault);
            game.Frames(2);
        });
        Assert.Contains(message, failure.Message);
    }

    [Scenario]
    public void TwoClientsPlayOnOneServer()
    {
        using var game = Play.From(Saves.NewPlayer);
        var guest = game.Join(Saves.Midgame);
        Assert.NotEqual(game.PlayerId, guest.PlayerId);

        var title = "Items";
        // The lambda uses a local of this method, so Do must carry captured values over to the
        // guest's side.
        guest.Do(other => other.Tap(title).ShouldShow("GetResources").Wait(TimeSpan.FromMinutes(1)));

        game.ShouldNotShow("GetResources").ShouldAgreeWithServer();
        guest.Do(other => other.ShouldAgreeWithServer());
        // Each client has entered once, and game sees the requests of both.
        Assert.Equal(2, game.Sent("entryHandler.entry").Count);
    }

    private static void Cause(string fault)
    {
        // "pushes" queues 121 tasks in one go, with no frame between them in which the queue could
        // empty. Any word but "error" and "pushes" requests the unknown route.
        if (fault == "error")
            Serilog.Log.Error("Something is off");
        else if (fault == "pushes")
            for (var i = 0; i < 121; i++)
                GameManager.Instance.ScheduleTask(() => { });
        else
            PomeloManager.Instance.Client!.request("no.such.route", new JsonObject(), _ => { });
    }
}
