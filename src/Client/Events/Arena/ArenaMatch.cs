namespace tovo.Events;

/// <summary>The battle-royale match that the player takes part in or watches. Leaving one makes a new record.</summary>
public sealed class ArenaMatch
{
    public bool IsActive { get; set; }
    public int matchId { get; set; } = -1;
    public int kingdomId { get; set; } = -1;

    /// <summary>The players still alive.</summary>
    public List<ArenaMember> matchMembers { get; } = [];
    public List<ArenaMember> matchSpectators { get; } = [];
    public bool ReceivedArenaEnd { get; set; }

    public void AddPlayers(JsonNode? match)
    {
        matchMembers.AddRange(match.GetValue("alive").Elements().Select(member => new ArenaMember(member)));
        matchSpectators.AddRange(match.GetValue("spectators").Elements().Select(member => new ArenaMember(member)));
    }
}
