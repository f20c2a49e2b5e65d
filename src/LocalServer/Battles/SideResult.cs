using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

/// <param name="Members">In the order in which they were given.</param>
public sealed record SideResult(List<FighterResult> Members)
{
    public FighterResult Head => Members[0];

    /// <summary>Adds up the members' troops of one sort: <c>side.Sum(member => member.Dead)</c>.</summary>
    public TroopSet Sum(Func<FighterResult, TroopSet> troops)
    {
        TroopSet sum = [];
        Members.ForEach(member => sum.Add(troops(member)));
        return sum;
    }
}
