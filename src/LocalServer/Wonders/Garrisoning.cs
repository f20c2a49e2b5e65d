/*
 * Lets a march join the garrison of a wonder that its owner's alliance holds. Begin refuses if
 * Hindrance finds a reason; on arrival MoveIn asks again, and sends the march home instead.
 * Conquest settles its armies through the same MoveIn.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Wonders;

/// <summary>Stations troops in a wonder that their alliance holds.</summary>
public sealed class Garrisoning : Errand
{
    public override void Begin(Expedition expedition)
    {
        if (Hindrance(expedition) is { } reason)
            Refuse(reason);
        expedition.BreakPeace("reinforcements");
    }

    public override void Arrive(Expedition expedition) => MoveIn(expedition, expedition.March.Target);

    /// <summary>A wonder's garrison, as the client reads an embassy.</summary>
    internal static JsonObject Describe(World world, Tile tile, int viewerId)
    {
        Require(world.WonderAt(tile).IsHeldFor(world.Summary(viewerId)), "ServerTargetIsNoAlly");
        return EmbassyArea.Describe(level: 1, WonderTable.Instance.GarrisonRoom, world.Holders(tile));
    }

    /// <summary>What finds no place there goes home.</summary>
    internal static void MoveIn(Expedition expedition, Tile wonder)
    {
        // An army without troops would pass Hindrance, so it is caught here.
        if (expedition.March.Troops.Total == 0 || Hindrance(expedition, wonder) is not null)
        {
            expedition.GoHome();
            return;
        }
        expedition.March.TargetPlayerId = 0;
        expedition.Stay(MarchPhase.Garrisoned);
        // A conqueror's march becomes an ordinary reinforcement once it has settled.
        expedition.March.Type = MarchType.Reinforce;
    }

    private static string? Hindrance(Expedition expedition, Tile? wonder = null)
    {
        var (world, march, tile) = (expedition.World, expedition.March, wonder ?? expedition.March.Target);
        var garrisons = world.Holders(tile);
        // The first reason that applies wins. An owner may have one march in a garrison, and the
        // sum includes the newcomer, so an army that fills the room exactly still gets in.
        return !world.WonderAt(tile).IsHeldFor(world.Summary(march.OwnerId)) ? "ServerTargetIsNoAlly"
            : garrisons.Exists(other => other.OwnerId == march.OwnerId) ? Reinforcing.AlreadyThere
            : garrisons.Append(march).Sum(other => other.Troops.Total) > WonderTable.Instance.GarrisonRoom
                ? Reinforcing.NoRoom
            : null;
    }
}
