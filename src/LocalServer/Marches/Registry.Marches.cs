using Zund.LocalServer.Marches;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    private readonly Dictionary<(MarchType, SiteKind?), Errand> _errands = [];

    /// <summary>Says what a march of one kind does at one kind of site. Any other order is refused.</summary>
    /// <param name="site">Null for wherever it goes.</param>
    public void Errand(MarchType type, SiteKind? site, Errand errand) => _errands.Add((type, site), errand);

    internal Errand? FindErrand(MarchType type, SiteKind? site) =>
        _errands.GetValueOrDefault((type, site)) ?? _errands.GetValueOrDefault((type, null));
}
