/*
 * Lets computer-played lords help a human ally. Two deeds run from time to time, one sending
 * troops and one the resource he has least of. Answer listens to marches being sent: an attack or
 * rally on an online human calls the nearest free lord through Rescue, and a lord's own
 * reinforcement gets a timer that ends its stay. Rescue and the timed deed both send troops
 * through Reinforce, which keeps within the host's free room.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Alliances;

/// <summary>Lords who send a human ally troops and resources: now and then, and at once when he is attacked.</summary>
public sealed class SupportingLords : Area
{
    private const string StayEnds = "guestLeaves";

    // Of the host's quarters, so that there is room for others; and of the giver's stock.
    private const double ShareOfRoom = 0.4;
    private const double ShareOfStock = 0.05;

    /// <summary>In tiles. Nobody may enter the arena while guests are on their way to him, so they should not take long.</summary>
    private const double LongestWay = 20;

    private static AllianceTable Table => AllianceTable.Instance;

    public override void Register(Registry on)
    {
        on.LordDeed("reinforce", TimeSpan.FromMinutes(25), AlliesNearby, Reinforce);
        on.LordDeed("sendResources", TimeSpan.FromMinutes(20), AlliedCountrymen, SendResources);
        on.Event<MarchSent>((owner, sent) => Answer(owner.World, sent.March));
        on.WorldTimer(StayEnds, (world, timer) => Depart(world, timer.Id));
    }

    private static bool AlliedCountrymen(PlayerSummary lord, PlayerSummary human) =>
        Lords.Allies(lord, human) && Lords.Countrymen(lord, human);

    /// <summary>
    /// The limit on distance holds for the timed deed only. Rescue takes the nearest lord, however
    /// far away he is.
    /// </summary>
    private static bool AlliesNearby(PlayerSummary lord, PlayerSummary human) =>
        AlliedCountrymen(lord, human) && lord.Castle.DistanceTo(human.Castle) <= LongestWay;

    private static void Answer(World world, March march)
    {
        // The stay is counted from the sending, not from the arrival, and the timer bears the
        // march's id so that Depart can find it. A target player of 0 means that no castle is
        // being reinforced.
        if (march.Type == MarchType.Reinforce && march.TargetPlayerId != 0 && world.IsLord(march.OwnerId))
            world.Timers.Restart(StayEnds, TimeSpan.FromHours(Table.GuestHours), id: march.Id);
        else if (
            march.Type is MarchType.Attack or MarchType.Rally
            && world.LordsAct
            && world.IsOnline(march.TargetPlayerId)
            && march.TargetPlayerId is var victimId
        )
            world.Afterwards(next => Rescue(next, next.Summary(victimId)));
    }

    /// <summary>The nearest ally who has sent none yet stands the best chance of being in time.</summary>
    private static void Rescue(World world, PlayerSummary human)
    {
        // Includes marches on their way, so a second attack calls another lord rather than the one
        // already coming.
        var guests = EmbassyArea.BoundFor(world, human.Id);
        var free = world.Lords.Where(lord =>
            AlliedCountrymen(lord, human) && !guests.Exists(guest => guest.OwnerId == lord.Id)
        );
        if (free.MinBy(lord => lord.Castle.DistanceTo(human.Castle)) is { } nearest)
            Reinforce(world.GetPlayer(nearest.Id), world.GetPlayer(human.Id));
    }

    private static void Reinforce(Player lord, Player human)
    {
        // Troops on their way take up room too, or several lords together could overfill the
        // embassy. With a capacity of 10,000 and 4,000 bound for it, room is 6,000 and at most
        // 2,400 are sent, or fewer if the lord's share of his home army is smaller.
        var room =
            EmbassyArea.CapacityOf(human) - EmbassyArea.BoundFor(lord.World, human.Id).Sum(guest => guest.Troops.Total);
        if (room > 0)
            lord.SendMarch(
                MarchType.Reinforce,
                human.Profile.Castle,
                lord.Detach(count: Math.Min(room * ShareOfRoom, lord.Get<Army>().Home.Total * Table.GuestShare))
            );
    }

    private static void Depart(World world, long marchId)
    {
        // The march may be gone by the time the timer ends.
        if (world.Peek<March>(marchId) is not { Type: MarchType.Reinforce } march)
            return;
        // Guests in the middle of a fight stay, and the timer tries again each minute until it is
        // over.
        if (march.FightId is null)
            world.Open(march).GoHome();
        else
            world.Timers.Start(StayEnds, TimeSpan.FromMinutes(1), id: marchId);
    }

    private static void SendResources(Player lord, Player human)
    {
        var scarcest = Enum.GetValues<ResourceType>().MinBy(human.Wallet.Amount);
        var carts = lord.Get<Town>().Total(BuildingType.Marketplace, BuildingStat.TotalResourceHelpCapacity);
        // The lesser of what the carts hold and 5% of the lord's stock, rounded down: a stock of
        // 19 gives 0.95, thus 0, and no march is sent.
        var (amount, castle) = (
            Math.Min(carts, (long)(lord.Wallet.Amount(scarcest) * ShareOfStock)),
            human.Profile.Castle
        );
        if (amount > 0)
            lord.Ask(
                "city.cityHandler.startMarch",
                new
                {
                    type = MarchType.Trade,
                    finishCoordinateX = castle.X,
                    finishCoordinateY = castle.Y,
                    resources = new Dictionary<int, long> { [(int)scarcest] = amount },
                }
            );
    }
}
