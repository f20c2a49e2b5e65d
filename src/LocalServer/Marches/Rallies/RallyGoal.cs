using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

/// <summary>What holds for rallies against one kind of site, until they arrive there. Like an area, it holds no state.</summary>
public abstract class RallyGoal
{
    /// <summary>Player, Fort or Wonder.</summary>
    public abstract BattleTarget Kind { get; }

    /// <summary>Whom a rally threatens, and with him his alliance; 0 for nobody.</summary>
    public virtual int HolderOf(World world, Site site) => world.Holders(site.Tile).FirstOrDefault()?.OwnerId ?? 0;

    /// <summary>How many reinforcements the site takes, as its defenders are shown.</summary>
    public virtual long RoomForDefenders(World world, Site site) => 0;

    /// <summary>Why nobody may call a rally against the site; null when one may. One that was called goes on.</summary>
    public virtual string? Bar(World world, Site site) => null;

    /// <summary>Why this player may not attack the site; null when he may. Asked at the call and again at the start.</summary>
    public virtual string? Hindrance(Player caller, Site site) => null;

    /// <summary>Takes the price of each march, the caller's too, or refuses it. By default that is the shield.</summary>
    public virtual void Enlist(Expedition member, Site site) =>
        member.BreakPeace(member.March.Type == MarchType.Rally ? "rally" : "joinRally", site);

    /// <summary>Whether a lord would call a rally against it for his alliance's sake.</summary>
    public virtual bool Tempts(Player lord, Site site) => false;
}
