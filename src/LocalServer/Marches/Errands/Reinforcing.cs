/*
 * Sends troops to an ally's castle, where they stay without a timer until something sends them on.
 * Begin counts every reinforcing march bound for that castle, even those still on the road, and
 * allows one for each owner. Arrive checks alliance and room again, but against those who hold the
 * tile by then.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>Stations troops in an ally's embassy.</summary>
public sealed class Reinforcing : Errand
{
    // The client looks for these very texts.
    public const string AlreadyThere = "ER_DUP_ENTRY";
    public const string NoRoom = "March size is bigger than troop capacity";

    /// <summary>The term for the same.</summary>
    internal const string FoundNoRoom = "MarchSizeBiggerThanCapacityMessage";

    public override void Begin(Expedition expedition)
    {
        var march = expedition.March;
        Require(expedition.IsAllyOf(march.TargetPlayerId), "ServerTargetIsNoAlly");
        // Send has already set this march's type and target, so it would find itself among the
        // guests if it were not left out.
        var others = Guests(expedition).Where(other => other.Id != march.Id).ToList();
        Require(!others.Exists(other => other.OwnerId == march.OwnerId), AlreadyThere);
        Require(Fits(expedition, others), NoRoom);
        expedition.BreakPeace("reinforcements");
    }

    public override void Arrive(Expedition expedition)
    {
        if (!expedition.IsAllyOf(expedition.March.TargetPlayerId))
            expedition.TurnBack("ServerTargetIsNoAlly");
        else if (!Fits(expedition, expedition.World.Holders(expedition.March.Target)))
            expedition.TurnBack(FoundNoRoom);
        else
            expedition.Stay(MarchPhase.Garrisoned);
    }

    private static IEnumerable<March> Guests(Expedition expedition) =>
        expedition
            .World.AllMarches()
            .Where(other => other.Type == MarchType.Reinforce && other.Target == expedition.March.Target);

    private static bool Fits(Expedition expedition, List<March> others)
    {
        var host = expedition.World.GetPlayer(expedition.March.TargetPlayerId);
        var room = host.Get<Town>().Total(BuildingType.Embassy, BuildingStat.TotalReinforceCapacity);
        // The newcomer counts too: with room for 1,000 and 700 inside, 300 fit and 301 do not.
        return others.Append(expedition.March).Sum(march => march.Troops.Total) <= room;
    }
}
