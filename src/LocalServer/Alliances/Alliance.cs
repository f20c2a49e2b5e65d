namespace Zund.LocalServer.Alliances;

/// <summary>Part of the world's state, under its id.</summary>
public sealed class Alliance
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Acronym { get; set; } = "";
    public string Description { get; set; } = "";

    /// <summary>"open" (join at once), "join" (apply) or "closed" (by invitation).</summary>
    public string Status { get; set; } = "open";
    public List<int> MemberIds { get; init; } = [];
}
