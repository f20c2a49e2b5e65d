/*
 * Sends a player's castle to another settled kingdom when a pass item is used, and brings it back
 * when the timer runs out. The pass on the player holds the way home, while the timer holds the
 * end of the stay. Use and SendHome move the castle through CastleDefenceArea, and BeforeCommit
 * clears pass and timer once castle and home share a kingdom again.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Map;

/// <summary>The pass takes a castle to the neighbouring kingdom for a while.</summary>
public sealed class KingdomPassArea : Area
{
    public override void Register(Registry on)
    {
        on.ItemEffect("kingdomPassBooster", Use);
        on.Timer(KingdomPass.Timer, finished: (player, _) => SendHome(player));
        on.Mirror("onRefreshKingdomPass", Describe, atLogIn: false);
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.Find<KingdomPass>() is not null)
            state["kingdomPass"] = Wire.ToJson(Describe(player));
    }

    // However the castle has come home, the pass is over.
    public override void BeforeCommit(Player player)
    {
        // Without a pass the left side is null, which equals no kingdom id, so this returns as
        // well.
        if (player.Find<KingdomPass>()?.Home.KingdomId != player.Profile.KingdomId)
            return;
        player.Remove<KingdomPass>();
        player.Timers.Cancel(KingdomPass.Timer);
    }

    private static object Describe(Player player) =>
        new
        {
            fromKingdomId = player.Find<KingdomPass>()?.Home.KingdomId,
            expireAt = player.Timers.Find(KingdomPass.Timer)?.EndsAt,
        };

    private static void Use(ItemUse use)
    {
        var (player, land) = (use.Player, use.Player.World.Land);
        // Read before Grant, which creates the pass and would make the answer true for a first use
        // too. A castle already abroad only has its timer restarted.
        var isAbroad = player.Find<KingdomPass>() is not null;
        KingdomPass.Grant(player, use.Item.Duration);
        if (isAbroad)
            return;
        var abroad = Kingdom.Settled.First(kingdom => kingdom.Id != player.Profile.KingdomId);
        CastleDefenceArea.Leave(player, land.PlaceForNewcomer(abroad));
    }

    private static void SendHome(Player player)
    {
        var home = player.Get<KingdomPass>().Home;
        CastleDefenceArea.Evict(player, player.World.Land.PlaceNear(home));
        // Read after the eviction, so that the report names the tile where the castle landed,
        // which need not be its old one.
        var (x, y) = player.Profile.Castle.InKingdom;
        player.FileReport(
            "kingdomPassExpired",
            new
            {
                coordinates = new
                {
                    x,
                    y,
                    k = home.KingdomId,
                },
            }
        );
    }
}
