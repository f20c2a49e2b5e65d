namespace tovo.Chat;

/// <param name="AllianceAcronym">Without angle brackets; empty outside an alliance.</param>
public sealed record BlockedUser(string AllianceAcronym, string UserName, int UserId)
{
    public BlockedUser(JsonNode? json)
        : this(json.Text("allianceAcronym"), json.Text("userName"), json.Int("id")) { }

    public string FullName => DisplayName.Join(AllianceAcronym, UserName);
}
