/*
 * Pins how a chat message's body settles its type and text, and how the body is shortened to a
 * one-line preview.
 */
using static tovo.Chat.ChatMessage;

namespace Zund.Client.Tests.Chat;

public class ChatMessageTests
{
    /// <summary>
    /// A body that does not parse, one with a repeated key included, stays plain text word for
    /// word. JSON that parses but has an unknown type or none gives None and an empty body.
    /// </summary>
    [Theory]
    [InlineData("hello", ChatMessageType.Text, "hello")]
    [InlineData("{ not json", ChatMessageType.Text, "{ not json")]
    [InlineData("""{"a":1,"a":2}""", ChatMessageType.Text, """{"a":1,"a":2}""")]
    [InlineData("""{"type":"announcement","text":"joined"}""", ChatMessageType.Announcement, "joined")]
    [InlineData("""{"type":"image","text":"x"}""", ChatMessageType.None, "")]
    [InlineData("{}", ChatMessageType.None, "")]
    public void TheBodyDecidesTheType(string body, ChatMessageType type, string text)
    {
        var message = new ChatMessage(
            new JsonObject
            {
                ["channelId"] = "k",
                ["message"] = new JsonObject { ["body"] = body },
            }
        );

        Assert.Equal(("k", type, text), (message.Channel, message.MessageType, message.Body));
    }

    /// <summary>
    /// A limit of 0 means no limit, and a body exactly as long as the limit stays whole. A cut
    /// keeps the first 3 characters here and adds the dots on top of them.
    /// </summary>
    [Theory]
    [InlineData(" one\ntwo ", 0, "one two")]
    [InlineData("one two", 7, "one two")]
    [InlineData("one two", 3, "one...")]
    public void ThePreviewIsOneShortLine(string body, int limit, string expected) =>
        Assert.Equal(expected, new ChatMessage("Ann", body, "0").GetBodyPreviewMessage(limit));
}
