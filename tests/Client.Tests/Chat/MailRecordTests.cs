/*
 * Pins how mail records built from JSON are sorted into kinds: system messages by their items and
 * link, conversations by the type in their details.
 */
using System.Text.Json.Nodes;

namespace Zund.Client.Tests.Chat;

public class MailRecordTests
{
    /// <summary>
    /// Items outrank a link even when the list is empty, and a web address outranks a pack id
    /// inside it. A pack id counts only with a number after it, though blanks around the number are
    /// allowed.
    /// </summary>
    [Theory]
    [InlineData("""{ "link": "https://a.example/x", "items": [] }""", SystemMessageType.Reward)]
    [InlineData("""{ "link": "https://a.example/Pack Id:3" }""", SystemMessageType.Link)]
    [InlineData("""{ "link": "file:///bin/http" }""", SystemMessageType.Normal)]
    [InlineData("""{ "link": "Pack Id: 17 " }""", SystemMessageType.Promotion)]
    [InlineData("""{ "link": "Pack Id: many" }""", SystemMessageType.Normal)]
    public void ASystemMessagesKindFollowsFromWhatItCarries(string json, SystemMessageType kind) =>
        Assert.Equal(kind, new SystemMessage(JsonNode.Parse(json)).MessageType);

    /// <summary>
    /// An unknown type counts as a notice and yet keeps the Default kind, so neither value can be
    /// derived from the other.
    /// </summary>
    [Theory]
    [InlineData("default", false, Conversation.MessageTypes.Default)]
    [InlineData("invite", true, Conversation.MessageTypes.Invite)]
    [InlineData("other", true, Conversation.MessageTypes.Default)]
    public void AnyTypeButTheDefaultMakesANotice(string type, bool isNotice, Conversation.MessageTypes kind)
    {
        var conversation = new Conversation(new JsonObject { ["details"] = new JsonObject { ["type"] = type } });
        Assert.Equal((isNotice, kind), (conversation.IsTypeInvitation, conversation.MessageType));
    }
}
