namespace tovo.Reports;

/// <summary>The peace shield has fallen, or another has taken its place.</summary>
public sealed class ShieldExpirationReport(JsonNode? report) : Report(report)
{
    public string ReasonType => Details.Text("reason");

    /// <summary>The seconds for which it had stood.</summary>
    public int ShieldDuration => Details.Int("seconds");
    public bool HasAttacked => DefenderName != null;
    public string? DefenderName => Details.GetValue("playerName")?.AsText();
    public bool NewShield => Details.Has("newSeconds");
    public int NewShieldDuration => Details.Int("newSeconds");
    public WonderType WonderType => Details.Wonder("wonderType");
}
