namespace Zund.LocalServer.Alliances;

/// <summary>Part of the world's state, under its id. Change who is in it through <see cref="Memberships"/>.</summary>
public sealed class Alliance
{
    public const string Open = "open";
    public const string ByApplication = "join";
    public const string Closed = "closed";

    public sealed record Invitation(int PlayerId, int InviterId, DateTimeOffset ExpiresAt);

    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Acronym { get; set; } = "";
    public string Description { get; set; } = "";
    public string Status { get; set; } = Open;

    /// <summary>Null until one is chosen: it then flies its leader's flag.</summary>
    public string? CountryCode { get; set; }
    public int GiftLevel { get; set; } = 1;

    /// <summary>Towards the next gift level.</summary>
    public long GiftPoints { get; set; }
    public List<int> MemberIds { get; init; } = [];
    public List<int> ApplicantIds { get; init; } = [];

    /// <summary>One that has run out stays until it is withdrawn or sent again.</summary>
    public List<Invitation> Invitations { get; init; } = [];

    public bool Invites(int playerId, DateTimeOffset now) =>
        Invitations.Exists(sent => sent.PlayerId == playerId && sent.ExpiresAt > now);
}
