/*
 * Sends request bodies with broken or ambiguous text over a bare socket and checks that they are
 * refused before a handler sees them. The "echo" route returns the text it was given, so a sound
 * body comes back in "msg" where an unsound one brings the refusal.
 */
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Zund.Protocol;

namespace Zund.LocalServer.Tests;

public sealed class UnsoundTextTests
{
    private sealed class EchoArea : Area
    {
        /// <summary>
        /// "inner" is a string that holds JSON itself, so the same rules are tested on a document
        /// parsed later, inside the handler.
        /// </summary>
        public override void Register(Registry on) =>
            on.OpenRoute("echo", request => (request.Has("inner") ? request.Object("inner") : request).Text("text"));
    }

    // Sent as Latin-1, in which "ÿ" is a byte that UTF-8 never has.
    [Theory]
    [InlineData("""{"text":"\ud83d\ude00"}""", "\U0001F600")]
    [InlineData("""{"text":"\ud83d"}""", Refusal.InvalidRequest)]
    [InlineData("""{"text":"a","\ude00":1}""", Refusal.InvalidRequest)]
    [InlineData("""{"text":"ÿ"}""", Refusal.InvalidRequest)]
    [InlineData("""{"text":"a","ÿ":1}""", Refusal.InvalidRequest)]
    [InlineData("""{"text":"a","text":"b"}""", Refusal.InvalidRequest)]
    [InlineData("""{"text":"a","more":[{"x":1,"x":2}]}""", Refusal.InvalidRequest)]
    [InlineData("""{"inner":"{\"text\":1,\"text\":2}"}""", Refusal.InvalidRequest)]
    [InlineData("""{"inner":"{\"text\":\"\\ud83d\"}"}""", Refusal.InvalidRequest)]
    public void Only_sound_text_reaches_a_handler(string body, string answer)
    {
        using var game = new TestGame(Seed.New, null, new EchoArea());
        using var client = new TcpClient("127.0.0.1", game.Server.Port) { ReceiveTimeout = 20_000 };
        var (stream, routes) = (client.GetStream(), new RouteTable(new JsonObject()));
        // Latin-1 turns each character into one byte, which lets a test case carry a byte that a
        // UTF-8 encoder would never write.
        var request = new Message(MessageKind.Request, 1, "echo", Encoding.Latin1.GetBytes(body));
        // The acknowledgement has to come first, as the server drops data sent before it. Its
        // heartbeat is then the first package to read.
        stream.Write(new Package(PackageType.Acknowledgement).Encode());
        stream.Write(new Package(PackageType.Data, request.Encode(routes)).Encode());

        Assert.Equal(PackageType.Heartbeat, Package.Read(stream)!.Type);
        Assert.Equal(answer, (string?)JsonNode.Parse(Message.Decode(Package.Read(stream)!.Body, routes).Body)!["msg"]);
    }
}
