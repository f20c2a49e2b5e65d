using Zund.LocalServer.Map;

namespace Zund.LocalServer.Events;

/// <summary>A kill event between the two kingdoms opens each to the other's teleports.</summary>
public static class KingdomWar
{
    /// <summary>If the war is on, gives the player a pass that brings his castle home at its end.</summary>
    public static bool TryInvade(Player player, int kingdomId)
    {
        var war = Calendar
            .Running(player.Now)
            .FirstOrDefault(scored => scored is { Kind: EventKind.Kingdoms, Activity: "killTroops" });
        if (war is null || !IsAtWar(player.Profile.KingdomId) || !IsAtWar(kingdomId))
            return false;
        KingdomPass.Grant(player, war.FinishAt - player.Now);
        return true;
    }

    private static bool IsAtWar(int kingdomId) => Kingdom.Settled.Any(kingdom => kingdom.Id == kingdomId);
}
