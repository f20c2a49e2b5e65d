/*
 * Carries resources to an ally and takes the marketplace's two taxes from them. Begin checks the
 * load after tax against the marketplace's capacity, but takes nothing. Arrive turns back with the
 * cargo whole if the alliance has ended; otherwise Deliver takes the tax, pays the receiver and
 * reports to both.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Marches;

/// <summary>Brings resources to an ally. The tax is taken on delivery, so a caravan that turns back loses nothing.</summary>
public sealed class Trading : Errand
{
    public override void Begin(Expedition expedition)
    {
        var (town, total) = (expedition.Owner.Get<Town>(), expedition.March.Cargo.Values.Sum());
        Require(total > 0);
        Require(town.LevelOf(BuildingType.Marketplace) > 0, "ServerNeedsMarketplace");
        Require(expedition.IsAllyOf(expedition.March.TargetPlayerId), "ServerTargetIsNoAlly");
        // The client rounds in single precision, which may leave it a unit over.
        var tax = Share(total, Stat(town, BuildingStat.TotalTax) + Stat(town, BuildingStat.KingTax));
        // The limit is on what arrives: 1,000 at 15 percent tax leaves 850, which a capacity of
        // 849 still lets through.
        Require(total - tax <= Stat(town, BuildingStat.TotalResourceHelpCapacity) + 1, "ServerTooMuchCargo");
    }

    public override void Arrive(Expedition expedition)
    {
        var receiver = expedition.March.TargetPlayerId;
        if (!expedition.IsAllyOf(receiver))
        {
            expedition.TurnBack("ServerTargetIsNoAlly");
            return;
        }
        Deliver(expedition.Owner, expedition.World.GetPlayer(receiver), expedition.March.Cargo);
        expedition.GoHome();
    }

    private static void Deliver(Player sender, Player receiver, Dictionary<ResourceType, long> cargo)
    {
        var (world, town) = (sender.World, sender.Get<Town>());
        var (kings, others) = (Stat(town, BuildingStat.KingTax), Stat(town, BuildingStat.TotalTax));
        // Taxed load by load into a new dictionary, so it outlives the clearing of the cargo
        // below.
        var resources = cargo.ToDictionary(load => load.Key, load => load.Value - Share(load.Value, kings + others));
        world.Raise(
            new KingsTaxLevied(
                sender.Profile.KingdomId,
                cargo.ToDictionary(load => load.Key, load => Share(load.Value, kings))
            )
        );
        // What stayed in the cargo would return to the sender's wallet when the march unloads at
        // home.
        cargo.Clear();
        receiver.Wallet.Add(resources);

        var report = new
        {
            sender = world.Introduce(sender.Id),
            receiver = world.Introduce(receiver.Id),
            resources,
        };
        sender.FileReport("trade", report);
        receiver.FileReport("trade", report);
        sender.Raise(new ResourcesDelivered(receiver.Id, resources));
    }

    private static long Stat(Town town, BuildingStat stat) => town.Total(BuildingType.Marketplace, stat);

    /// <summary>
    /// Rounds down, in favour of the receiver: 15 percent of 99 is 14, so 85 arrive.
    /// </summary>
    private static long Share(long amount, long percent) => amount * percent / 100;
}
