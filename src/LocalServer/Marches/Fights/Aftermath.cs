using Zund.LocalServer.Battles;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Marches;

/// <summary>A fight that is over. The marches still stand where they fought, less their losses.</summary>
public sealed record Aftermath(World World, Fight Fight, List<Expedition> Attackers, List<Expedition> Defenders)
{
    public BattleResult Result => Fight.Result;
    public bool IsVictory => Result.Winner == Winner.Attacker;

    /// <summary>What each player's leader has been given for it, his bonus included.</summary>
    public Dictionary<int, long> XpEarned { get; } = [];

    /// <summary>The details of its report.</summary>
    /// <param name="loot">By attacker.</param>
    public JsonObject Describe(IReadOnlyList<Dictionary<ResourceType, long>>? loot = null)
    {
        var details = Result.Describe(World, Fight.Site.Tile, loot);
        foreach (var side in (JsonNode[])[details["attacker"]!, details["defender"]!])
        {
            side["hero"]?["xpEarned"] = XpEarned.GetValueOrDefault((int?)side["id"] ?? 0);
            foreach (var member in side["members"]!.AsArray())
                member!["xpEarned"] = XpEarned.GetValueOrDefault((int)member["player"]!["id"]!);
        }
        return details;
    }

    /// <summary>Takes what was beaten off the land, unless its time there has run out meanwhile.</summary>
    public void RemoveTarget()
    {
        if (World.Land.At(Fight.Site.Tile) == Fight.Site)
            World.Land.Remove(Fight.Site.Tile);
    }

    /// <summary>Files one report for all who took part.</summary>
    public void FileReports(JsonObject details)
    {
        foreach (var id in XpEarned.Keys)
            World.GetPlayer(id).FileReport(Fight.Type == MarchType.Rally ? "rally" : "attack", details.DeepClone());
    }
}
