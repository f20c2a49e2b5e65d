/*
 * Moves castles, raises their shields and shows the marks of a defeat. Teleport goes through
 * Leave, which adds a check for rallies and then calls Move, while Evict first clears away what
 * Move would refuse. Burn starts a timer whose details hold the scars; the timer's end turns fire
 * into smoke, and the summary passes the state on to ShowScars.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;

namespace Zund.LocalServer.Marches;

/// <summary>A castle in times of war: its shield, its scars, and its flight by teleport.</summary>
public sealed class CastleDefenceArea : Area
{
    private const string ScarsTimer = "castleScars";
    private const int RandomTeleportReach = 90;

    /// <param name="State">The client's word: "fire" or "smoke".</param>
    private sealed record Scars(string? State);

    public override void Register(Registry on)
    {
        on.Event<BoostStarted>(RaiseShield);
        on.ItemEffect("teleport", Teleport);
        on.Timer(ScarsTimer, finished: Smoulder);
        // The running timer is the only record of the scars, so without one the state is null.
        on.Summary(player => player.Timers.Find(ScarsTimer)?.Details.To<Scars>() ?? new Scars(State: null));
        on.TileRecord(SiteKind.Castle, ShowScars);
    }

    /// <summary>Moves a castle whose troops are all at home, and sends its guests away.</summary>
    public static void Move(Player player, Tile to)
    {
        // The old tile is taken before the move, since a fight is looked up by where the castle
        // stands.
        var (world, from) = (player.World, player.Profile.Castle);
        Require(world.MarchesOf(player.Id).Count == 0, "ServerTroopsAreOut");
        Require(Fighting.At(world, from) is null, "ServerCastleUnderAttack");
        world.Land.MoveCastle(player, to);
        world
            .Open(world.AllMarches().Where(march => march.TargetPlayerId == player.Id))
            .ForEach(guest => guest.TurnBack("ServerNoSuchTarget"));
    }

    /// <summary>As <see cref="Move"/>, but not away from a rally that marches on the castle.</summary>
    public static void Leave(Player player, Tile to)
    {
        // A rally by anyone counts, as long as this player is its target. Evict calls Move
        // directly and so skips this test.
        var marches = player.World.AllMarches();
        Require(
            !marches.Exists(march => march.Type == MarchType.Rally && march.TargetPlayerId == player.Id),
            "ServerRallyIncoming"
        );
        Move(player, to);
    }

    /// <summary>Moves a castle whatever it is doing, as when a pass runs out.</summary>
    public static void Evict(Player player, Tile to)
    {
        // Move refuses a castle under siege or with troops out. Ending the fight and bringing the
        // marches home meets both conditions before it is called.
        if (Fighting.At(player.World, player.Profile.Castle) is { } siege)
            Fighting.End(player.World, siege.Id);
        player.BringAllHome();
        Move(player, to);
    }

    /// <summary>Sets a castle on fire that has fallen.</summary>
    internal static void Burn(Player player) => Scar(player, "fire", MarchTable.Instance.FireMinutes);

    private static void Smoulder(Player player, GameTimer burnt)
    {
        // Only fire leads to another stage. When smoke ends nothing is restarted, and the castle
        // is clean.
        if (burnt.Details.To<Scars>() is { State: "fire" })
            Scar(player, "smoke", MarchTable.Instance.SmokeMinutes);
    }

    private static void Scar(Player player, string state, double minutes) =>
        player.Timers.Restart(ScarsTimer, TimeSpan.FromMinutes(minutes), new Scars(state));

    private static void ShowScars(MapView view, Site castle, TileRecord record)
    {
        // A shield hides the scars. Without scars the record keeps the "none" that SiteRecords
        // wrote.
        if (view.World.Summary(castle.Type) is { HasShield: false } owner && owner.Get<Scars>().State is { } state)
            record.Body["castleState"] = state;
    }

    private static void RaiseShield(Player player, BoostStarted boost)
    {
        if (boost.Kind != BoostKind.PeaceShield)
            return;
        var world = player.World;
        // A player with a hostile march of his own out, or a fight at his castle, may not take
        // cover.
        Require(!world.MarchesOf(player.Id).Exists(march => march.IsHostile), "ServerAtWar");
        Require(Fighting.At(world, player.Profile.Castle) is null, "ServerCastleUnderAttack");
        // Picks attacks and scouts alone, so reinforcements, for one, march on.
        var turnedBack = world
            .AllMarches()
            .Where(march => march.TargetPlayerId == player.Id && march.Type is MarchType.Attack or MarchType.Scout);
        world.Open(turnedBack).ForEach(enemy => enemy.TurnBack("ServerTargetIsShielded"));
    }

    private static void Teleport(ItemUse use)
    {
        // The old tile is kept for the event, because Leave changes the profile's castle.
        var (player, from) = (use.Player, use.Player.Profile.Castle);
        var to = use.Item.Type == "random" ? Anywhere(player) : Tile.Read(use.Request.Object("destination"));
        // The war goes before a settler's right to stay, since only its pass brings him home again.
        Require(
            IsAtHomeIn(player, to.KingdomId)
                || KingdomWar.TryInvade(player, to.KingdomId)
                || (use.Item.Type == "beginner" && AreSettled(player.Profile.KingdomId, to.KingdomId)),
            "ServerOtherKingdom"
        );
        Leave(player, to);
        player.Raise(new CastleTeleported(from));
    }

    /// <summary>
    /// Home is the kingdom where the castle stands, or the one its pass leads back to. With a
    /// castle in 1 and a pass from 2, both 1 and 2 count, but 3 does not. From a kingdom that is
    /// not settled the answer is always false.
    /// </summary>
    private static bool IsAtHomeIn(Player player, int kingdomId) =>
        AreSettled(player.Profile.KingdomId, kingdomId)
        && (kingdomId == player.Profile.KingdomId || kingdomId == player.Find<KingdomPass>()?.Home.KingdomId);

    private static bool AreSettled(params int[] kingdomIds) =>
        Array.TrueForAll(kingdomIds, id => Kingdom.Settled.Any(kingdom => kingdom.Id == id));

    private static Tile Anywhere(Player player)
    {
        var (world, castle) = (player.World, player.Profile.Castle);
        // Keeps to the castle's own kingdom, since the reach may cross its border. The shuffle
        // makes the first free tile a random one; if none is free, First throws.
        var places = castle.Around(RandomTeleportReach).Where(tile => tile.KingdomId == castle.KingdomId).ToArray();
        world.Random.Shuffle(places);
        return places.First(world.Land.IsFree);
    }
}
