using Zund.LocalServer.City;

namespace Zund.LocalServer.Heroes;

/// <summary>
/// The client lets nobody start the researches that open the second accessory slot and the first supply slot, so each
/// comes with the first level of another.
/// </summary>
public sealed class SlotResearchArea : Area
{
    private static readonly (ResearchType Granted, ResearchType With)[] Companions =
    [
        (ResearchType.EquipmentSlot, ResearchType.EquipmentSlot2),
        (ResearchType.UnlockSupplySlot, ResearchType.SuppliesActiveTime),
    ];

    // An older save catches up before its state is described.
    public override void LoggedIn(Player player) => BeforeCommit(player);

    public override void BeforeCommit(Player player)
    {
        var town = player.Get<Town>();
        foreach (var (granted, with) in Companions)
            if (town.LevelOf(with) > 0)
                town.Researches[granted] = 1;
    }
}
