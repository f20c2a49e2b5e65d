/*
 * Describes a blocked player; the JSON constructor reads UserId from "id".
 */
namespace tovo.Chat;

public sealed record BlockedUser(string AllianceAcronym, string UserName, int UserId)
{
    public BlockedUser(JsonNode? json)
        : this(json.Text("allianceAcronym"), json.Text("userName"), json.Int("id")) { }
}
