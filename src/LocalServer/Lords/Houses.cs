using Zund.LocalServer.Alliances;

namespace Zund.LocalServer;

/// <summary>The alliances that the lords began in. Once founded they are alliances like any other.</summary>
internal sealed class Houses
{
    /// <summary>Of all its lords' play, for the first level that a house has gained. The later ones take ever longer.</summary>
    private const double DaysForAGiftLevel = 10;

    /// <summary>By the acronym that the lords' table gives them.</summary>
    public Dictionary<string, int> AllianceIds { get; init; } = [];

    /// <summary>Founds those that have lords, and the one that takes in seeded players.</summary>
    public static void Found(World world)
    {
        if (world.Peek<Houses>() is not null)
            return;
        var houses = world.Get<Houses>();
        foreach (var (index, house) in LordTable.Instance.Houses.Index())
        {
            var lords = world.Loop.Roster.All.Where(lord => lord.House == house.Acronym).ToList();
            if (lords.Count == 0 && index > 0)
                continue;
            var id = houses.AllianceIds[house.Acronym] = IdOf(world, house);
            var alliance = world.Get<Alliance>(id);
            (alliance.Id, alliance.Name, alliance.Acronym) = (id, house.Name, house.Acronym);
            (alliance.Status, alliance.Description) = (house.Status, house.Description);
            alliance.GiftLevel += (int)Math.Sqrt(lords.Sum(lord => lord.HeadStart) / DaysForAGiftLevel);
            var humans = alliance.MemberIds.ToList();
            alliance.MemberIds.AddRange(lords.Select(lord => lord.Id));
            humans.ForEach(human => MakeWayFor(world.GetPlayer(human), alliance));
        }
    }

    /// <summary>Puts a seeded player into the first house.</summary>
    public static void TakeIn(Player player, int rank)
    {
        var world = player.World;
        var alliance = world.Get<Alliance>(world.Peek<Houses>()!.AllianceIds[LordTable.Instance.Houses[0].Acronym]);
        alliance.MemberIds.Add(player.Id);
        (player.Get<Membership>().AllianceId, player.Get<Membership>().Rank) = (alliance.Id, rank);
        MakeWayFor(player, alliance);
    }

    // A save of version 1 may have the first house already.
    private static int IdOf(World world, LordTable.House house) =>
        world.Keys<Alliance>().Find(key => world.Peek<Alliance>(key)!.Acronym == house.Acronym) is { } known
            ? Fields.ToInt(known)
            : (int)world.NextId();

    private static void MakeWayFor(Player human, Alliance alliance)
    {
        if (human.Get<Membership>().Rank != Membership.LeaderRank)
            return;
        foreach (var lord in alliance.MemberIds.Select(human.World.Loop.Roster.Find))
        {
            if (lord is { Rank: Membership.LeaderRank })
                human.World.GetPlayer(lord.Id).Get<Membership>().Rank = Membership.LeaderRank - 1;
        }
    }
}
