using Zund.LocalServer.Marches;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    private readonly Dictionary<(MarchType, SiteKind?), Errand> _errands = [];
    private readonly Dictionary<(MarchType, SiteKind?), Errand> _arenaErrands = [];

    /// <summary>Says what a march of one kind does at one kind of site. Any other order is refused.</summary>
    /// <param name="site">Null for wherever it goes.</param>
    public void Errand(MarchType type, SiteKind? site, Errand errand) => _errands.Add((type, site), errand);

    /// <summary>The arena allows only these.</summary>
    public void ArenaErrand(MarchType type, SiteKind site, Errand errand) => _arenaErrands.Add((type, site), errand);

    internal Errand? FindErrand(MarchType type, SiteKind? site, Tile place) =>
        place.IsInArena
            ? _arenaErrands.GetValueOrDefault((type, site))
            : _errands.GetValueOrDefault((type, site)) ?? _errands.GetValueOrDefault((type, null));
}
