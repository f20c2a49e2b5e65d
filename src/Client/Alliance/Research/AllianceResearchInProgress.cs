namespace tovo.Alliances;

/// <summary>The one research that the alliance is running. Making the record also flags that research.</summary>
public sealed class AllianceResearchInProgress
{
    public AllianceResearchInProgress(JsonNode? json)
    {
        ResearchType = json.Int("type");
        ResearchLevel = json.Int("level");
        if (!json.Has("time_left"))
            return;
        var game = Game.Instance;
        ResearchTimeLeft = json.Int("time_left");
        ResearchExpireAt = game.CurrentUtcTime.AddSeconds(ResearchTimeLeft);
        game.AllianceResearchDefinitions.GetValueOrDefault(ResearchType)?.Player.SetIsInProgress(ResearchTimeLeft > 0);
    }

    public int ResearchType { get; }
    public int ResearchLevel { get; }

    /// <summary>The seconds that were left when the record was made.</summary>
    public int ResearchTimeLeft { get; }
    public DateTime ResearchExpireAt { get; }
    public float SecondsLeft => (float)(ResearchExpireAt - Game.Instance.CurrentUtcTime).TotalSeconds;
}
