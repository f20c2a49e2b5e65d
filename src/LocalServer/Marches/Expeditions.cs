namespace Zund.LocalServer.Marches;

/// <summary>The ways to a march. Those that give a <see cref="March"/> only read, and are cheap.</summary>
public static class Expeditions
{
    public static List<March> AllMarches(this World world) => world.PeekAll<March>();

    public static List<March> MarchesOf(this World world, int playerId) =>
        world.PeekPlayer<March.Roll>(playerId)?.Ids.ConvertAll(id => world.Peek<March>(id)!) ?? [];

    /// <summary>The gatherers, camps and garrisons on a tile, the oldest first.</summary>
    public static List<March> Holders(this World world, Tile tile) =>
        world.AllMarches().FindAll(march => march.IsHolding && march.Target == tile);

    public static Expedition Open(this World world, March march) => new(world, world.Find<March>(march.Id)!);

    public static List<Expedition> Open(this World world, IEnumerable<March> marches) =>
        [.. marches.Select(world.Open)];

    /// <summary>Refuses a march that is not this player's.</summary>
    public static Expedition OwnExpedition(this Player player, long id) =>
        player.World.Peek<March>(id) is { } march && march.OwnerId == player.Id
            ? player.World.Open(march)
            : throw Refuse("ServerNoSuchTarget");

    /// <summary>Ends a player's fights and puts all his marches home at once, as when his castle is taken elsewhere.</summary>
    public static void BringAllHome(this Player player)
    {
        var world = player.World;
        while (world.MarchesOf(player.Id).Find(march => march.FightId != null) is { FightId: { } fight })
            Fighting.End(world, fight);
        while (world.MarchesOf(player.Id) is [var march, ..])
            world.Open(march).ComeHome();
    }
}
