/*
 * Stages battles on the map and pictures each during the fight and at its end. A method makes sure
 * that there are troops and a target, sends a march or has a lord send one, points the camera at
 * the place and hands over to Watch. Watch follows the battle count of the map's manager and waits
 * for the marches to finish, so fights in a loop do not run into each other.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Royale;
using March = tovo.Marches.March;
using TroopType = Zund.LocalServer.City.TroopType;

namespace Zund.Harness;

internal static class FightsGallery
{
    private static int FightCount => MapBattleManager.Instance.Battles.Count;

    /// <summary>A newcomer's hunts, with the goblins on each side of him, until he has won.</summary>
    [Gallery(Saves.NewPlayer)]
    public static void Hunts(Play game)
    {
        // The side goes into the picture names, so (4, 0) gives 4.0.Fight and 4.0.End and no hunt
        // overwrites another.
        foreach (var (x, y) in ((int, int)[])[(4, 0), (0, 4), (-4, 0), (0, -4), (3, 3)])
            Hunt(game, new(x, y), level: 1, infantry: 20, $"{x}.{y}.");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Lost(Play game) => Hunt(game, new(1, -3), level: 6, infantry: 20);

    [Gallery(Saves.Maxed)]
    public static void Horde(Play game) => Hunt(game, new(4, 0), level: 25, infantry: 90000);

    [Gallery(Saves.Midgame)]
    public static void Siege(Play game)
    {
        // Aldric is attacked twice, so the number sent is part of the name too: Aldric.10.Fight
        // and Aldric.9000.Fight.
        foreach (var (name, infantry) in ((string, int)[])[("Aldric", 10), ("Morgause", 9000), ("Aldric", 9000)])
        {
            // Repeated in each pass, because losses in an earlier fight could leave too few troops
            // for the next order.
            Reinforce(game, 9000, tier: 3);
            var castle = game.OpenMap().CastleOf(name);
            game.Order(March.Type.Attack, castle, infantry, tier: 3).LookAtTile(castle, zoom: 85);
            Watch(game, $"{name}.{infantry}.");
        }
    }

    [Gallery(Saves.Midgame)]
    public static void Besieged(Play game)
    {
        var home = game.OpenMap().Home;
        foreach (var (name, count) in ((string, int)[])[("Aldric", 100), ("Morgause", 90000)])
        {
            game.Lord(name)
                .With(lord => lord.SendMarch(MarchType.Attack, Play.TileOf(home), lord.Detach(count: count)));
            Watch(game.LookAtTile(home, zoom: 85), $"{name}.");
        }
    }

    [Gallery(Saves.Midgame)]
    public static void PassingBy(Play game)
    {
        var castle = game.OpenMap().CastleOf("Aldric");
        // Brenna attacks Aldric, so the player is on neither side and only looks on.
        game.Lord("Brenna")
            .With(lord => lord.SendMarch(MarchType.Attack, Play.TileOf(castle), lord.Detach(count: 2000)));
        Watch(game.LookAtTile(castle, zoom: 85));
    }

    [Gallery(Saves.Maxed)]
    public static void Rally(Play game)
    {
        var castle = game.OpenMap().CastleOf("Aldric");
        // The rally gathers for five minutes before it marches, and only then is the battle waited
        // for.
        game.CallRally(castle, 20000).Wait(TimeSpan.FromMinutes(5)).LookAtTile(castle, zoom: 85);
        Watch(game);
    }

    [Gallery(Saves.Midgame)]
    public static void Arena(Play game)
    {
        var rival = game.EnterArena().WeakenNearestRival(400);
        game.Order(March.Type.Attack, rival, 1000, tier: 5).LookAtTile(rival, zoom: 85);
        Watch(game);
    }

    /// <summary>
    /// Makes its own target instead of searching for one: adds the troops, puts a monster of the
    /// given level at that offset from home, lifts the fog and sends the march.
    /// </summary>
    private static void Hunt(Play game, Vector2 side, int level, int infantry, string occasion = "")
    {
        Reinforce(game, infantry, tier: 1);
        var lair = Play.TileOf(game.OpenMap().Home + side);
        game.OnServer(player =>
        {
            var land = player.World.Land;
            // ToList takes the sites before any is removed, since removing them while walking the
            // land's own collection could break the walk. Castles are kept, as home may be within
            // reach.
            foreach (var site in land.Near(lair, 3).Where(site => site.Kind != SiteKind.Castle).ToList())
                land.Remove(site.Tile);
            land.Put(new Site(lair, SiteKind.Monster, level, 1));
            return true;
        });
        // Waits for the client to learn of the new site before the order names it.
        game.Wait(1).LiftFog(lair, 8);
        game.Order(March.Type.AttackMonster, Play.GridOf(lair), infantry).LookAtTile(Play.GridOf(lair), zoom: 85);
        Watch(game, occasion);
    }

    /// <summary>A picture of the fight, and one of its end.</summary>
    private static void Watch(Play game, string occasion = "")
    {
        // The first wait covers the march to the target. Any battle on the map satisfies it, so
        // none may be left over from before.
        game.WaitUntil(() => FightCount > 0, 300).Wait(2).Picture($"{occasion}Fight");
        game.WaitUntil(() => FightCount == 0, 90).Wait(0.8).Picture($"{occasion}End").AwaitMarches();
    }

    /// <summary>
    /// Adds to the troops already there. The set is keyed by tier and then by type, so 9000 at tier
    /// 3 becomes 3, Infantry, 9000.
    /// </summary>
    private static void Reinforce(Play game, int infantry, int tier) =>
        game.Server.With(player =>
            player.TroopsInCastle().Add(new TroopSet { [tier] = new() { [TroopType.Infantry] = infantry } })
        );
}
