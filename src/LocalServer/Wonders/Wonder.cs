namespace Zund.LocalServer.Wonders;

/// <summary>How things stand at one wonder. Part of the world's state, under its tile's id.</summary>
public sealed class Wonder
{
    public required Site Site { get; init; }

    /// <summary>Who took it, for his alliance; 0 for nobody.</summary>
    public int HolderId { get; set; }
    public int AllianceId { get; set; }
    public bool IsProtected { get; set; }

    /// <summary>When its protection ends, or its holder has held it long enough to be protected.</summary>
    public DateTimeOffset? ChangesAt { get; set; }
}
