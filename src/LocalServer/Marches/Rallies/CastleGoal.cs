using Zund.LocalServer.Battles;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

internal sealed class CastleGoal : RallyGoal
{
    /// <summary>Below this level a lord without an alliance has nobody to help him against a rally.</summary>
    private const int FairGameAlone = 15;

    public override BattleTarget Kind => BattleTarget.Player;

    public override int HolderOf(World world, Site site) => site.Type;

    public override long RoomForDefenders(World world, Site site) =>
        world.GetPlayer(site.Type).Get<Town>().Total(BuildingType.Embassy, BuildingStat.TotalReinforceCapacity);

    public override string? Bar(World world, Site site) =>
        world.Summary(site.Type) is { CastleLevel: < FairGameAlone, AllianceId: 0 }
            ? "RallyTargetNoAllianceMessage"
            : null;

    // Lords do not set out against a human who has left the game meanwhile.
    public override string? Hindrance(Player caller, Site site) =>
        caller.IsLord && !caller.World.IsLord(site.Type) && !caller.World.IsOnline(site.Type)
            ? "ServerNoSuchTarget"
            : caller.World.CastleImmunity(caller.Id, site.Type);

    public override bool Tempts(Player lord, Site site) =>
        lord.World.IsLord(site.Type)
        && site.Level >= FeudTable.Instance.FromCastleLevel
        && site.Level <= lord.World.Summary(lord.Id).CastleLevel;
}
