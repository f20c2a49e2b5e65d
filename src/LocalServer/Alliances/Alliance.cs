namespace Zund.LocalServer.Alliances;

/// <summary>Part of the world's state, under its id.</summary>
public sealed class Alliance
{
    public string Name { get; set; } = "";
    public string Acronym { get; set; } = "";
    public List<int> MemberIds { get; init; } = [];
}
