using System.Globalization;
using Zund.LocalServer;

namespace Zund.Client.Tests.Net;

public class RequestScenarios
{
    private static RequestManager Requests => RequestManager.Instance;

    [Scenario]
    public void Bodies_have_their_keys_in_order_and_their_numbers_exact_in_any_culture()
    {
        using var game = Play.From(Saves.NewPlayer);
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        game.Server.Intercept = (_, _) => new Reply(200);
        var (r, troops) = (new Response(), new JsonObject { ["1"] = 5 });
        (IEnumerator Operation, string Route, string Body)[] cases =
        [
            (
                Requests.InstantBuild(r, 3, 4, 5, 60, 1, 2, isFree: false),
                "instantBuild",
                "{'tile_id':3,'type_id':4,'level':5,'realTime':60,'x':1,'y':2}"
            ),
            (Requests.Train(1, 2, 4_000_000_000, r), "startTrain", "{'tier':1,'type':2,'amount':4000000000}"),
            (Requests.CollectVillageReward(123_456_789, r), "helpVillage", "{'villageId':'123456789'}"),
            (
                Requests.UseItemTeleport(r, "7", new(1.5f, 20)),
                "useItem",
                "{'id':'7','destination':{'x':'1.5','y':'20'}}"
            ),
            (
                Requests.PurchaseUseResourceItems(r, [], [new(11, 2)]),
                "useItems",
                "{'buyItems':[{'id':'11','amount':'2'}]}"
            ),
            (Requests.CollectDailyReward(r, false, true, false), "collectDailyBonus", "{'facebookLike':true}"),
            (Requests.UseCastleSkin(null, r), "useSkin", "{}"),
            (Requests.RecallReinforcements(4, 9, r), "recallReinforcements", "{'wonderId':9}"),
            (
                Requests.UnequipEquipment(r, 1, 2, GameType.BattleRoyale),
                "arenaHandler.unEquip",
                "{'equipmentId':1,'slot':2}"
            ),
            (
                Requests.SaveMarchPreset(r, "march", "A", 2, troops, false),
                "presetsHandler.save",
                "{'type':'march','name':'A','slot':'2','preset':{'troops':{'1':5}}}"
            ),
            (Requests.JoinArena(r, "8", troops), "useItem", "{'id':'8','troops':{'1':5}}"),
            (
                Requests.ValidateFacebookTransaction("p", "$ 4.99", r),
                "validateTransaction",
                "{'paymentId':'p','price':'4.99','currencyCode':'$'}"
            ),
        ];

        Assert.All(
            cases,
            sent =>
                Assert.Equal(sent.Body.Replace('\'', '"'), game.Run(sent.Operation).Sent(sent.Route)[^1].ToJsonString())
        );
    }

    [Scenario]
    public void Any_reply_can_add_power()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (before, redraws) = (Game.Instance.User.Power, 0);
        Response.UpdatePower += () => redraws++;
        game.Server.Intercept = (_, _) => new Reply(200, new { msg = new { addPower = 150 } });

        game.Run(Requests.GetInbox(new Response())).Frames(2);

        Assert.Equal((before + 150, 1), (Game.Instance.User.Power, redraws));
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

        game.Frames(30 * 6);
        Assert.False(map.IsDone);
        game.Frames(30 * 3);

        Assert.Equal((true, false), (map.IsDone, mail.IsDone));
    }
}
