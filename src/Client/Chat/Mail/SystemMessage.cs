/*
 * Reads one letter of the game from its JSON and works out what comes with it. The constructor
 * fills the texts and flags, then sets MessageType together with the property that belongs to it:
 * Rewards, Link or PackId. Look at MessageType before using one of these three.
 */
namespace tovo.Chat;

/// <summary>A letter from the game itself, perhaps with a link, a pack on sale or items to claim.</summary>
public sealed class SystemMessage
{
    private const string PackMark = "Pack Id:";

    public SystemMessage(JsonNode? node)
    {
        Subject = PlayerText.Read(node, "subject");
        Body = PlayerText.Read(node, "body");
        Id = node.Int("id");
        IsRead = node.Bool("read");
        IsRewardClaimed = node.Bool("claimed");
        Timestamp = node.Text("timestamp");

        var link = node.Text("link");
        // The first match wins, so items outrank a link. "Pack Id:12" is no web address, so the
        // mark is cut off and PackId becomes 12. A link that fits neither case leaves the type at
        // Normal and Link empty.
        if (node.Has("items"))
            (MessageType, Rewards) = (SystemMessageType.Reward, node.GetValue("items") as JsonArray);
        else if (Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            (MessageType, Link) = (SystemMessageType.Link, link);
        else if (link.Contains(PackMark) && int.TryParse(link.Replace(PackMark, ""), out var packId))
            (MessageType, PackId) = (SystemMessageType.Promotion, packId);
    }

    public string Subject { get; }
    public string Body { get; }
    public int Id { get; }
    public bool IsRead { get; set; }
    public bool IsRewardClaimed { get; }
    public string Timestamp { get; }
    public SystemMessageType MessageType { get; }
    public string Link { get; } = "";
    public int PackId { get; }
    /// <summary>
    /// Null for the other types, and also for a Reward whose items are not an array.
    /// </summary>
    public JsonArray? Rewards { get; set; }
}
