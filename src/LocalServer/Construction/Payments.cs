using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Construction;

/// <summary>What buildings, research, training and healing are paid with. Each refuses when the player is short.</summary>
public static class Payments
{
    /// <summary>Checks a level's requirements and takes its resources.</summary>
    public static void Pay(this Player player, UpgradeStep step)
    {
        Require(player.Get<Town>().Meets(step), "RequirementsNotMet");
        player.Wallet.Spend(step.Cost);
        foreach (var (id, amount) in step.Items)
            player.Get<Inventory>().Spend(id, amount);
    }

    /// <summary>The client's own figures for a time or a price must be well formed, but the server works out its own.</summary>
    public static void RequireEstimates(this Request request, params string[] keys) =>
        Array.ForEach(keys, key => request.Int(key));

    /// <summary>Takes the gold that skips a wait.</summary>
    /// <param name="askedFree">The player was shown no price, so a wait too long to be free is refused, not charged.</param>
    public static void PayToSkip(this Player player, TimeSpan wait, bool askedFree = false)
    {
        if (askedFree)
            Require(player.SkipsFree(wait), "ServerNotFreeYet");
        else
            player.Wallet.SpendGold(InstantBuild.GoldFor((int)Math.Ceiling(wait.TotalSeconds)));
    }

    /// <summary>Such short work costs no gold to skip, and takes no builder.</summary>
    public static bool SkipsFree(this Player player, TimeSpan wait) =>
        Math.Ceiling(wait.TotalSeconds) <= player.Get<Vip>().FreeSpeedUpSeconds();
}
