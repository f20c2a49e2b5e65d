namespace Zund.LocalServer.Marches;

/// <summary>Brings troops to the castle of an ally who has called a rally.</summary>
public sealed class Joining : Errand
{
    /// <summary>The client looks for this very text.</summary>
    public const string NoRoom = "March size is bigger than troops capacity";

    public override void Begin(Expedition expedition)
    {
        var (world, march) = (expedition.World, expedition.March);
        var rally = world.Find<Rally>(march.TargetPlayerId);
        Require(rally is not null && world.Now < rally.StartsAt, "ServerNoSuchRally");
        Require(!rally.Marches(world).Exists(other => other.OwnerId == march.OwnerId), Reinforcing.AlreadyThere);
        Require(expedition.IsAllyOf(rally.OwnerId), "ServerTargetIsNoAlly");
        Require(rally.Troops(world) + march.Troops.Total <= rally.Capacity, NoRoom);
        world.GoalOf(rally).Enlist(expedition, rally.Target);
        rally.MarchIds.Add(march.Id);
    }

    public override void Arrive(Expedition expedition) => expedition.Stay(MarchPhase.Rallied);
}
