using Zund.LocalServer.Accounts;

namespace Zund.LocalServer;

/// <summary>The migrations that move a save from the days of the lone city into the shared world.</summary>
public sealed class VersionOneArea : Area
{
    // Other areas' migrations rely on timers and castles being in place.
    public override int Order => -1000;

    public override void Register(Registry on)
    {
        on.Migration("timersInRows", world => ForEachPlayer(world, SplitTimers));
        on.Migration("castlesInHomeKingdom", world => ForEachPlayer(world, world.Land.Settle));
        on.Migration("noInventedAllies", world => ForEachPlayer(world, ForgetInventedAllies));
        on.Migration("hashedDevices", world => HashDevices(world.Get<AccountBook>()));
    }

    private static void ForEachPlayer(World world, Action<Player> migrate) => world.Players.ToList().ForEach(migrate);

    private static void SplitTimers(Player player)
    {
        foreach (var timer in player.TakeOld("TimerList+Saved")?["running"]?.To<List<GameTimer>>() ?? [])
            player.Timers.Put(timer);
    }

    private static void ForgetInventedAllies(Player player) =>
        player.TakeOld("Construction.AllyRequestsArea+AllyRequests");

    private static void HashDevices(AccountBook accounts)
    {
        var plain = accounts.Devices.ToList();
        accounts.Devices.Clear();
        foreach (var (clientId, playerId) in plain)
            accounts.Devices[AccountBook.DeviceKey(clientId)] = playerId;
    }
}
