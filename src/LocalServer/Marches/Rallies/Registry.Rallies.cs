using Zund.LocalServer.Marches;

namespace Zund.LocalServer;

public sealed partial class Registry
{
    internal Dictionary<SiteKind, RallyGoal> RallyGoals { get; } = [];

    /// <summary>Allows rallies against a kind of site.</summary>
    /// <param name="errand">Arrives with the caller's march, which the others follow. Its Begin is not run.</param>
    public void Rally(SiteKind site, RallyGoal goal, Errand errand)
    {
        RallyGoals.Add(site, goal);
        Errand(MarchType.Rally, site, errand);
    }
}
