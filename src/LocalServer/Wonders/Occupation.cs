using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Wonders;

/// <summary>Who holds a wonder and who may attack it, and the ways in which that changes.</summary>
public static class Occupation
{
    internal const string TimerKind = "wonder";

    /// <summary>The types of wonder whose first reward a player has had.</summary>
    private sealed class FirstOccupations
    {
        public SortedSet<int> Types { get; init; } = [];
    }

    private static WonderTable Table => WonderTable.Instance;

    /// <summary>Only to be read.</summary>
    public static Wonder WonderAt(this World world, Tile tile) => world.Peek<Wonder>(tile.Id)!;

    public static bool IsHeldFor(this Wonder wonder, PlayerSummary player) =>
        wonder.AllianceId > 0 && wonder.AllianceId == player.AllianceId;

    /// <summary>Why a player may neither attack nor scout it; null when he may.</summary>
    public static string? Immunity(this Wonder wonder, PlayerSummary player) =>
        player.AllianceId == 0 ? "ServerWonderNeedsAlliance"
        : wonder.IsHeldFor(player) ? "ServerTargetIsAlly"
        : wonder.IsProtected ? "ServerTargetIsShielded"
        : null;

    /// <summary>Its own guards, who also serve the lords, so that those need keep no army there.</summary>
    public static TroopSet GuardsOf(this World world, Wonder wonder) =>
        wonder.HolderId == 0 || world.IsLord(wonder.HolderId) ? Table.Types[wonder.Site.Type].Troops : [];

    /// <summary>Ends its protection.</summary>
    public static void OpenWonder(this World world, Tile tile)
    {
        var wonder = SetStatus(world, tile, isProtected: false, lasts: null);
        if (wonder.Site.Type == Table.Throne)
            world.Proclaim(tile.KingdomId, "onWonderEnteredContestedMode", new { });
    }

    /// <summary>It is now this player's and his alliance's, and protected if they can hold it.</summary>
    public static void SeizeWonder(this Player player, Tile tile)
    {
        var (world, alliance) = (player.World, player.PeekAlliance()!);
        HandOver(world, tile, player.Id, alliance.Id);
        var wonder = SetStatus(world, tile, isProtected: false, TimeSpan.FromMinutes(Table.HoldMinutes));
        foreach (var member in HumansOf(world, alliance.Id))
            RewardFirstOccupation(member, wonder.Site.Type);
    }

    /// <param name="holderId">0, with no alliance, gives it back to its guards.</param>
    internal static void HandOver(World world, Tile tile, int holderId, int allianceId)
    {
        var wonder = world.Find<Wonder>(tile.Id)!;
        // Loading them has their bonuses sent again.
        HumansOf(world, wonder.AllianceId);
        HumansOf(world, allianceId);
        (wonder.HolderId, wonder.AllianceId) = (holderId, allianceId);
        world.Land.MarkChanged(tile);
        if (wonder.Site.Type == Table.Throne)
            Courts.Crown(world, tile.KingdomId, holderId);
    }

    /// <summary>To its guards. Whoever fights for it still goes home after that.</summary>
    internal static void GiveBack(World world, Tile tile)
    {
        HandOver(world, tile, holderId: 0, allianceId: 0);
        world.Open(world.Holders(tile).Where(march => march.FightId is null)).ForEach(garrison => garrison.GoHome());
    }

    internal static Wonder SetStatus(World world, Tile tile, bool isProtected, TimeSpan? lasts)
    {
        var wonder = world.Find<Wonder>(tile.Id)!;
        world.Timers.Cancel(TimerKind, tile.Id);
        wonder.IsProtected = isProtected;
        wonder.ChangesAt = lasts is { } time ? world.Timers.Start(TimerKind, time, id: tile.Id).EndsAt : null;
        world.Land.MarkChanged(tile);
        return wonder;
    }

    internal static void OnTimer(World world, GameTimer timer)
    {
        var tile = Tile.FromId((int)timer.Id);
        if (world.WonderAt(tile) is { IsProtected: true } or { HolderId: 0 })
            world.OpenWonder(tile);
        else if (Fighting.At(world, tile) is not null)
            world.Timers.Start(TimerKind, TimeSpan.FromSeconds(1), id: tile.Id);
        else
            Protect(world, tile);
    }

    private static void Protect(World world, Tile tile)
    {
        var wonder = SetStatus(world, tile, isProtected: true, TimeSpan.FromHours(Table.ProtectionHours));
        world.Open(world.Holders(tile).Where(march => world.IsLord(march.OwnerId))).ForEach(lord => lord.GoHome());
        if (wonder.Site.Type != Table.Throne)
            return;
        var king = world.Summary(wonder.HolderId);
        world.Proclaim(
            tile.KingdomId,
            "onWonderEnteredProtectedMode",
            new { kingName = king.Name, kingAllianceAcronym = world.AcronymOf(king) }
        );
    }

    private static List<Player> HumansOf(World world, int allianceId) =>
        world.Peek<Alliance>(allianceId) is { } alliance ? world.HumansOf(alliance) : [];

    private static void RewardFirstOccupation(Player member, int wonderType)
    {
        if (!member.Get<FirstOccupations>().Types.Add(wonderType))
            return;
        var rewards = Table.Types[wonderType].Rewards;
        member.Award(rewards);
        member.FileReport(
            "firstOccupationReward",
            new { wonderType, rewards = rewards.Select(item => new { id = item.Key, amount = item.Value }) }
        );
    }
}
