namespace Zund.LocalServer;

/// <summary>What stands where: the untouched land, the changes made to it, and the castles on top of both.</summary>
public sealed class Land
{
    internal const string ReturnTimer = "landReturns";
    private const int SettlingReach = 120;
    private const int CastleSpacing = 3;
    private const int HomeReach = 20;

    /// <summary>Saved under a cell's id. By tile id; null where a site is gone.</summary>
    private sealed class Changes
    {
        public Dictionary<int, Site?> Sites { get; init; } = [];
    }

    private readonly World _world;
    private readonly List<Tile> _news = [];
    private readonly HashSet<Tile> _marked = [];

    internal Land(World world) => _world = world;

    internal bool HasNews => _news.Count > 0;

    private static LandTable Table => LandTable.Instance;

    public static IEnumerable<Site> WondersOf(Kingdom kingdom) => Nature.WondersOf(kingdom);

    public Site? At(Tile tile) => OwnerOf(tile) is { } owner ? Castle(owner, tile) : Ground(tile, ChangesIn(tile.Cell));

    public List<Site> In(Cell cell)
    {
        var (changes, castles) = (ChangesIn(cell), CastlesIn(cell).ToList());
        var sites = castles.ConvertAll(castle => Castle(castle.Owner, castle.Tile));
        for (var square = 0; square < Cell.Side * Cell.Side; square++)
        {
            var tile = cell.Origin.Offset(square % Cell.Side, square / Cell.Side);
            if (Ground(tile, changes) is { } site && !castles.Exists(castle => castle.Tile == tile))
                sites.Add(site);
        }
        return sites;
    }

    /// <summary>The sites within that distance, the nearest first.</summary>
    public IEnumerable<Site> Near(Tile centre, int radius) =>
        from cell in Cell.Around(centre, radius)
        from site in In(cell)
        where site.Tile.DistanceTo(centre) <= radius
        orderby site.Tile.DistanceTo(centre)
        select site;

    /// <summary>Quicker than <see cref="In"/>, where only castles matter.</summary>
    public IEnumerable<(int Owner, Tile Tile)> CastlesIn(Cell cell) =>
        _world
            .Loop.Castles.In(cell)
            .Where(castle => _world.Touched(castle.Owner) is null)
            .Concat(
                from player in _world.TouchedPlayers
                where player.Profile.Castle.Cell == cell
                select (player.Id, player.Profile.Castle)
            );

    /// <summary>Whether a castle or another site could be put there.</summary>
    public bool IsFree(Tile tile) =>
        tile.IsGround
        && !Nature.IsKeptClear(tile)
        && OwnerOf(tile) is null
        && Ground(tile, ChangesIn(tile.Cell)) is null;

    /// <summary>Adds a site or replaces one, such as a field with less in it.</summary>
    /// <param name="lasts">After that time the tile is as it was at first; without one the change stays.</param>
    public void Put(Site site, TimeSpan? lasts = null) => Change(site.Tile, site, lasts);

    /// <summary>Takes away what is used up or killed. What the untouched land has there returns later.</summary>
    public void Remove(Tile tile)
    {
        if (_world.Loop.Nature.At(tile) is { } natural)
            Change(tile, null, TimeSpan.FromMinutes(Table.Kinds[natural.Kind].ReturnMinutes));
        else
            Restore(tile);
    }

    /// <summary>Makes a tile as it was at first.</summary>
    public void Restore(Tile tile)
    {
        var sites = _world.Get<Changes>(tile.Cell.Id).Sites;
        sites.Remove(tile.Id);
        if (sites.Count == 0)
            _world.Remove<Changes>(tile.Cell.Id);
        _world.Timers.Cancel(ReturnTimer, tile.Id);
        MarkChanged(tile);
    }

    /// <summary>Has <see cref="TileChanged"/> raised, for a change in an area's own state of the tile.</summary>
    public void MarkChanged(Tile tile)
    {
        if (_marked.Add(tile))
            _news.Add(tile);
    }

    /// <summary>Refuses a tile that is not free.</summary>
    public void MoveCastle(Player player, Tile to)
    {
        Require(IsFree(to), "ServerPlaceTaken");
        player.Profile.MoveTo(to);
    }

    /// <summary>Gives a castle a newcomer's place in the home kingdom.</summary>
    public void Settle(Player player) => MoveCastle(player, PlaceForNewcomer(Kingdom.Home));

    /// <summary>Near the start, with something to do close by, and with neighbours in sight if there are any.</summary>
    public Tile PlaceForNewcomer(Kingdom kingdom)
    {
        var start = _world.Loop.Roster.StartOf(kingdom);
        if (SuitsNewcomer(start))
            return start;
        var places = start.Around(SettlingReach).ToList();
        return places
            .Where(tile => SuitsNewcomer(tile) && HasCastleWithin(tile, Table.Sight))
            .Concat(places.Where(SuitsNewcomer))
            .Concat(places.Where(IsFree))
            .First();
    }

    /// <summary>For a castle that comes home: its old place, or else the nearest one in the kingdom that is free.</summary>
    public Tile PlaceNear(Tile home) =>
        IsFree(home) ? home : home.Around(HomeReach).First(tile => tile.KingdomId == home.KingdomId && IsFree(tile));

    internal void Announce()
    {
        for (var i = 0; i < _news.Count; i++)
            _world.Raise(new TileChanged(_news[i]));
        _news.Clear();
        _marked.Clear();
    }

    // Each newcomer is offered the same places anew, and looking at the ground is slow.
    private bool SuitsNewcomer(Tile tile)
    {
        var unfit = _world.Loop.Castles.UnfitForNewcomers;
        if (unfit.Contains(tile) || !IsFree(tile) || HasCastleWithin(tile, CastleSpacing))
            return false;
        var ground = tile.Around(Table.StartReach).Select(near => Ground(near, ChangesIn(near.Cell)));
        return Nature.SuitsNewcomer([.. ground.OfType<Site>()]) || !unfit.Add(tile);
    }

    private bool HasCastleWithin(Tile tile, int distance) =>
        Cell.Around(tile, distance).SelectMany(CastlesIn).Any(castle => castle.Tile.DistanceTo(tile) <= distance);

    private int? OwnerOf(Tile tile) =>
        CastlesIn(tile.Cell).Where(castle => castle.Tile == tile).Select(castle => (int?)castle.Owner).FirstOrDefault();

    private Site Castle(int owner, Tile tile) => new(tile, SiteKind.Castle, _world.Summary(owner).CastleLevel, owner);

    private Changes? ChangesIn(Cell cell) => _world.Peek<Changes>(cell.Id);

    private Site? Ground(Tile tile, Changes? changes) =>
        changes is not null && changes.Sites.TryGetValue(tile.Id, out var site) ? site : _world.Loop.Nature.At(tile);

    private void Change(Tile tile, Site? site, TimeSpan? lasts)
    {
        Require(tile.IsGround);
        _world.Get<Changes>(tile.Cell.Id).Sites[tile.Id] = site;
        _world.Timers.Cancel(ReturnTimer, tile.Id);
        if (lasts is { } time)
            _world.Timers.Start(ReturnTimer, time, id: tile.Id);
        MarkChanged(tile);
    }
}
