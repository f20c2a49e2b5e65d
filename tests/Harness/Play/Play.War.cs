using Zund.LocalServer.Bonuses;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Sends infantry without the troop selection, and waits until they are out.</summary>
    public Play Order(March.Type type, Vector2 target, int infantry = 100, bool withLord = false, int tier = 1)
    {
        var (manager, before) = (GameManager.Instance, GameManager.Instance.PlayerMarchesInfo.Count);
        manager.StartMarch(target, type, 0, Infantry(infantry, tier), false, withLord);
        return WaitUntil(() => manager.PlayerMarchesInfo.Count > before).Frames(3);
    }

    /// <summary>Calls a rally of five minutes without the troop selection.</summary>
    public Play CallRally(Vector2 target, int infantry = 500)
    {
        GameManager.Instance.StartRally(5, target, Infantry(infantry), false, true, false);
        return WaitUntil(() => Game.Instance.StartRallyTimers.Count > 0).Wait(1);
    }

    /// <summary>For an hour. The client learns of it by logging in again.</summary>
    public Play RaiseShield()
    {
        Server.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        GameManager.Instance.InitGame();
        return LogIn();
    }

    /// <summary>From the city.</summary>
    public Play OpenHallOfWar() => TapBuilding(BuildingsTypes.HALL_OF_WAR).Tap("RingWarStatus");

    private static JsonObject Infantry(int count, int tier = 1) =>
        new() { [$"{tier}"] = new JsonObject { ["1"] = count } };
}
