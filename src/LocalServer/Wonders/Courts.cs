using Zund.LocalServer.Chat;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Wonders;

/// <summary>Who holds which title, and the ways in which that changes.</summary>
public static class Courts
{
    internal const string LapseTimer = "titleLapses";

    // A title's timer is known by its kingdom and its number together.
    private const int TitlesInATimerId = 100;

    /// <summary>0 for nobody.</summary>
    public static int HolderOfTitle(this World world, int kingdomId, int title) =>
        world.Peek<Court>(kingdomId)?.Holders.GetValueOrDefault(title) ?? 0;

    /// <summary>By kingdom id; a player has at most one in each.</summary>
    public static Dictionary<int, int> TitlesOf(this World world, int playerId) =>
        (
            from kingdom in Kingdom.Settled
            from held in world.Peek<Court>(kingdom.Id)?.Holders ?? []
            where held.Value == playerId
            select (kingdom.Id, held.Key)
        ).ToDictionary();

    public static bool IsKing(this Player player) => player.World.TitlesOf(player.Id).ContainsValue(Court.King);

    /// <summary>Refuses all but the king, a title that is taken, and anybody who has one or lives elsewhere.</summary>
    public static void GrantTitle(this Player king, int kingdomId, int playerId, int title)
    {
        var (world, table) = (king.World, WonderTable.Instance);
        Require(world.HolderOfTitle(kingdomId, Court.King) == king.Id, "ServerNotTheKing");
        Require(table.Titles.ContainsKey(title) && world.HolderOfTitle(kingdomId, title) == 0);
        Require(world.FindSummary(playerId)?.Castle.KingdomId == kingdomId, "ServerNoSuchTarget");
        Require(!world.TitlesOf(playerId).ContainsKey(kingdomId));
        Confer(world, kingdomId, title, playerId);
        world.Timers.Restart(
            LapseTimer,
            TimeSpan.FromHours(table.TitleHours),
            id: kingdomId * TitlesInATimerId + title
        );
        // Who is here sees it proclaimed.
        if (!world.Online.Contains(playerId))
            world
                .GetPlayer(playerId)
                .Inform("LetterTitle", ("NAME", king.Profile.Name), ("TITLE", Phrase.Of(Court.Names[title])));
    }

    /// <summary>The titles that the last king gave go with him.</summary>
    /// <param name="playerId">0 leaves the throne empty.</param>
    internal static void Crown(World world, int kingdomId, int playerId)
    {
        foreach (var title in WonderTable.Instance.Titles.Keys)
            Revoke(world, kingdomId, title);
        if (playerId > 0)
            Confer(world, kingdomId, Court.King, playerId);
    }

    internal static void Lapse(World world, GameTimer timer) =>
        Revoke(world, (int)timer.Id / TitlesInATimerId, (int)timer.Id % TitlesInATimerId);

    /// <summary>To all who are online in a kingdom.</summary>
    internal static void Proclaim(this World world, int kingdomId, string news, object body)
    {
        foreach (var id in world.Online.Where(id => world.Summary(id).Castle.KingdomId == kingdomId))
            world.Push(id, news, body);
    }

    private static void Confer(World world, int kingdomId, int title, int playerId)
    {
        var holder = world.Summary(playerId);
        Touch(world, holder);
        world.Get<Court>(kingdomId).Holders[title] = playerId;
        world.Proclaim(
            kingdomId,
            "onRefreshTitle",
            new
            {
                id = title,
                ownerName = holder.Name,
                ownerAllianceAcronym = world.AcronymOf(holder),
            }
        );
    }

    private static void Revoke(World world, int kingdomId, int title)
    {
        if (world.FindSummary(world.HolderOfTitle(kingdomId, title)) is not { } holder)
            return;
        Touch(world, holder);
        world.Get<Court>(kingdomId).Holders.Remove(title);
        world.Timers.Cancel(LapseTimer, kingdomId * TitlesInATimerId + title);
    }

    // Loading a player has his user record and his bonuses sent again.
    private static void Touch(World world, PlayerSummary player)
    {
        if (!player.IsLord)
            world.GetPlayer(player.Id);
        world.Land.MarkChanged(player.Castle);
    }
}
