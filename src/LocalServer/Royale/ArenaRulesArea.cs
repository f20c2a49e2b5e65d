/*
 * Registers what differs in the arena from the main game: errands, item effects, events and tile
 * records. Item uses pass through CheckUse and marches through CheckTarget, which refuse by
 * Require, while Teleport and StartBoost carry out effects of arena items and make checks of their
 * own. The state they touch lies elsewhere: boosts and kills in the player's Contender, loot in
 * the Hoard of a tile.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>What marches and items may do in the arena, and what its tiles show.</summary>
public sealed class ArenaRulesArea : Area
{
    /// <summary>The main game's items of these kinds would act on the match.</summary>
    private static readonly string[] BarredItems = ["teleport", "kingdomPassBooster", "marchRecall", "marchSpeedUp"];

    // After the areas that show a castle's shield and scars.
    public override int Order => 100;

    public override void Register(Registry on)
    {
        on.ArenaErrand(MarchType.Gather, SiteKind.Field, new Gathering());
        on.ArenaErrand(MarchType.Attack, SiteKind.Field, new Gathering());
        on.ArenaErrand(MarchType.Attack, SiteKind.Castle, new ArenaSiege());
        on.ArenaErrand(MarchType.Scout, SiteKind.Field, new Scouting());
        on.ArenaErrand(MarchType.Scout, SiteKind.Castle, new Scouting());
        on.ItemEffect("teleport", Teleport, arena: true);
        foreach (var kind in BoostKind.All)
            on.ItemEffect(kind.Category, use => StartBoost(use, kind), arena: true);
        on.Event<ItemUse>(CheckUse);
        on.Event<MarchSent>(CheckTarget);
        on.Event<FieldGathered>(Hoard.Yield);
        // Kills are credited only while he has a Contender, and Elimination turns them into points
        // later.
        on.Event<BattleFought>((player, battle) => player.Find<Contender>()?.Kills += battle.Own.Killed);
        on.TileRecord(SiteKind.Field, ShowHoard);
        on.TileRecord(SiteKind.Castle, ShowCastle);
    }

    /// <summary>
    /// Spectators count as in the match here, so an arena item that is not free passes for them.
    /// Teleport and StartBoost then refuse it, as both ask for a Contender.
    /// </summary>
    private static void CheckUse(Player player, ItemUse use)
    {
        var (item, isInMatch) = (use.Item, player.World.IsInMatch(player.Id));
        // The free ones prepare the lord between matches.
        var isAllowed = item.ArenaItem ? item.Free != isInMatch : !(isInMatch && BarredItems.Contains(item.Category));
        Require(isAllowed, "ServerItemCannotBeUsed");
    }

    /// <summary>
    /// MatchOf needs a Contender, so the test for the arena must come first; marches of players
    /// outside it pass.
    /// </summary>
    private static void CheckTarget(Player player, MarchSent sent) =>
        Require(!player.IsInArena() || player.MatchOf().Current.Contains(sent.March.Target), "ServerArenaLava");

    private static void Teleport(ItemUse use)
    {
        var to = Tile.Read(use.Request.Object("destination"));
        Require(use.Player.IsInArena(), "ServerItemCannotBeUsed");
        Require(use.Player.MatchOf().Current.Contains(to), "ServerArenaLava");
        CastleDefenceArea.Move(use.Player, to);
    }

    private static void StartBoost(ItemUse use, BoostKind kind)
    {
        var boosts = use.Player.Find<Contender>()?.Boosts ?? throw Refuse("ServerItemCannotBeUsed");
        foreach (var rival in BoostKind.All.Where(kind.Excludes))
            boosts.Remove(rival.Key);
        // Overwrites a running boost of the same kind instead of extending it: a 10-minute boost
        // used with 4 minutes left ends in 10 minutes, not 14.
        boosts[kind.Key] = new(use.Item.BonusValue, use.Player.Now + use.Item.Duration);
    }

    private static void ShowHoard(MapView view, Site field, TileRecord record)
    {
        if (view.World.Peek<Hoard>(field.Tile.Id) is not { } hoard)
            return;
        var fallen = view.World.FindSummary(hoard.FallenId ?? 0);
        record.Body.Merge(new { hoard.Items, player = fallen is null ? null : new { fallen.Name, fallen.AvatarId } });
    }

    private static void ShowCastle(MapView view, Site castle, TileRecord record)
    {
        if (castle.Tile.IsInArena)
            record.Body["castleState"] = "none";
    }
}
