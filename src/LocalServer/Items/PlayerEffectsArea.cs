/*
 * Connects items with the VIP level, VIP time and hired builders, and takes beginners' teleports
 * away from players whose castle has grown. The effects hand over to Vip and Builders. Two of them
 * also give a reason why they would be useless, which the shops and the item routes ask for before
 * a sale or a use.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Items;

/// <summary>What items do for VIP and the builders, and how long the beginners' teleports last.</summary>
public sealed class PlayerEffectsArea : Area
{
    private const int CastleLevelEndingBeginnerTeleports = 6;

    public static readonly int BeginnerTeleport = ItemCatalogue
        .Of("teleport")
        .First(item => item.Type == "beginner")
        .Id;

    public override void Register(Registry on)
    {
        on.ItemEffect(
            "vipPoints",
            use => Vip.Earn(use.Player, use.Total),
            several: true,
            useless: player => player.Get<Vip>().HasHighestLevel() ? "ServerHighestLevel" : null
        );
        on.ItemEffect("vipTime", use => Vip.Activate(use.Player, use.TotalDuration), several: true);
        // Not marked as several, so an order for two builders at once is refused.
        on.ItemEffect(
            "builder",
            use => Builders.Hire(use.Player, use.Item.Slot, use.Item.Duration),
            useless: player => player.Get<Builders>().NeedsNoHire(player.Now) ? "ServerBuilderAlreadyHired" : null
        );
    }

    // The client drops these teleports by itself at that level.
    public override void BeforeCommit(Player player)
    {
        var inventory = player.Get<Inventory>();
        // Runs before each commit of a changed player, so teleports that are given after level 6
        // is reached are removed as well. The server's count then agrees with the client's.
        if (
            inventory.Count(BeginnerTeleport) is > 0 and var left
            && player.Get<Town>().CastleLevel >= CastleLevelEndingBeginnerTeleports
        )
            inventory.Spend(BeginnerTeleport, left);
    }
}
