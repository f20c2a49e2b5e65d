using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

/// <summary>
/// A battle while the map plays it out. It is decided as it begins, and nobody in it may leave, so its losses can be
/// taken at its end. Part of the world's state, under its id.
/// </summary>
/// <param name="Site">What was attacked, as it was then.</param>
/// <param name="DefenderId">The id by which the client knows that on the map.</param>
/// <param name="Attackers">March ids, in the order of the result's members.</param>
/// <param name="Defenders">The same, after the site's own guard if it has one.</param>
public sealed record Fight(
    long Id,
    Site Site,
    MarchType Type,
    long DefenderId,
    List<long> Attackers,
    List<long> Defenders,
    long Seed
)
{
    public required BattleResult Result { get; set; }
    public int RoundsShown { get; set; }
}
