namespace tovo.Accounts;

/// <summary>A Facebook friend, from a Graph object.</summary>
public sealed class FBUser(JsonNode? json = null)
{
    /// <summary>For a friend who can be invited, this is the invite token.</summary>
    public string UserId { get; } = json.Text("id");
    public string UserName { get; } = json.Text("name");
    public string UserPictureURL { get; } = Picture(json).Text("url");
    public bool UserPictureIsSilhouette { get; } =
        bool.TryParse(Picture(json).Text("is_silhouette"), out var isSilhouette) && isSilhouette;

    /// <summary>Seconds until gold may be sent to this friend again.</summary>
    public int GoldReceivedTimeLeft { get; set; }

    private static JsonNode? Picture(JsonNode? user) => user.GetValue("picture").GetValue("data");
}
