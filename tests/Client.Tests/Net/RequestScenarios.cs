/*
 * Drives client requests against a local server whose answers each test replaces, pushes or holds
 * back. The first two tests show that an addPower field raises the user's power whether it comes
 * in a reply or in a push. The third shows that a map request ends by itself when no answer comes,
 * while an inbox request goes on waiting.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Net;

public class RequestScenarios
{
    private static RequestManager Requests => RequestManager.Instance;

    [Scenario]
    public void Any_reply_can_add_power()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (before, redraws) = (Game.Instance.User.Power, 0);
        Response.UpdatePower.Subscribe(() => redraws++);
        // An inbox reply has nothing to do with power, so the rise of 150 can only come from the
        // field itself.
        game.Server.Intercept = (_, _) => new Reply(200, new { msg = new { addPower = 150 } });

        game.Run(Requests.GetInbox(new Response())).Frames(2);

        Assert.Equal((before + 150, 1), (Game.Instance.User.Power, redraws));
    }

    [Scenario]
    public void So_can_a_chat_push()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Game.Instance.User.Power;

        game.Push("onChatMessage", new { channelId = "elsewhere", addPower = 70 }).Wait(1);

        Assert.Equal(before + 70, Game.Instance.User.Power);
    }

    [Scenario]
    public void Only_a_map_request_gives_up_on_a_silent_server()
    {
        using var game = Play.From(Saves.NewPlayer);
        using var silent = new Zund.Protocol.PomeloServer(0, [], game.Time, _ => { });
        ZundEnvironment.Instance.GatePort = silent.Port;
        PomeloManager.Instance.InitGame();
        game.Wait(0.5);
        var map = GameManager.Instance.StartRoutine(Requests.GetMonster(1, new Response()));
        var mail = GameManager.Instance.StartRoutine(Requests.GetInbox(new Response()));

        // The map request must still wait after 180 frames and be done after 270, so its limit has
        // to stay between the two.
        game.Frames(30 * 6);
        Assert.False(map.IsDone);
        game.Frames(30 * 3);

        Assert.Equal((true, false), (map.IsDone, mail.IsDone));
    }
}
