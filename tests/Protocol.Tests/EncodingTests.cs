/*
 * Compares the encoders and decoders with byte sequences kept in the shared vectors, without any
 * connection. Packages, messages and binary bodies are each checked against their own group of
 * cases, messages and bodies in both directions, and a last test feeds in broken messages.
 * `Routes` is built from the same system data as the vectors' routes.
 */
using System.Text;

namespace Zund.Protocol.Tests;

public class EncodingTests
{
    private static readonly RouteTable Routes = new(Vectors.Sys());

    /// <summary>
    /// Compares whole lists, so the vectors must hold just these two packages, in this order and in
    /// lowercase hex.
    /// </summary>
    [Fact]
    public void PackagesMatchThePublishedBytes() =>
        Assert.Equal(
            Vectors.Cases("packages").Select(vector => (string)vector["package"]!),
            new[] { PackageType.Acknowledgement, PackageType.Heartbeat }.Select(type =>
                Convert.ToHexStringLower(new Package(type).Encode())
            )
        );

    [Fact]
    public void MessagesMatchThePublishedBytes() =>
        Assert.All(
            Vectors.Cases("messages"),
            vector =>
            {
                var bytes = Convert.FromHexString((string)vector["package"]!);
                var kind = Enum.Parse<MessageKind>((string)vector["kind"]!, ignoreCase: true);
                // A case without an id reads as 0, and one without a route as an empty string.
                var message = new Message(
                    kind,
                    (ulong?)vector["id"] ?? 0,
                    $"{vector["route"]}",
                    Encoding.UTF8.GetBytes((string)vector["body"]!)
                );

                Assert.Equal(bytes, new Package(PackageType.Data, message.Encode(Routes)).Encode());
                var read = Message.Decode(Package.Read(new MemoryStream(bytes))!.Body, Routes);
                // Records compare arrays by reference, so the body that was read is put into the
                // expected message first and its bytes are compared separately below.
                Assert.Equal(message with { Body = read.Body }, read);
                Assert.Equal(message.Body, read.Body);
            }
        );

    [Fact]
    public void BinaryBodiesMatchThePublishedBytes() =>
        Assert.All(
            Vectors.Cases("binaryBodies"),
            vector =>
            {
                var (route, bytes) = ((string)vector["route"]!, Convert.FromHexString((string)vector["bytes"]!));
                Assert.Equal(bytes, Routes.FromServer.Encode(route, vector["value"]!));
                // Compared as text, because `JsonNode` has no equality by value.
                Assert.Equal(vector["value"]!.ToJsonString(), Routes.FromServer.Decode(route, bytes).ToJsonString());
            }
        );

    /// <summary>
    /// `Assert.Throws` takes exactly this type, so an index error from reading past the end would
    /// fail the test.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("0e")]
    [InlineData("0480")]
    [InlineData("04ffffffffffffffffffffff")]
    [InlineData("07ffff")]
    [InlineData("060561")]
    public void ABrokenMessageIsRejected(string hex) =>
        Assert.Throws<InvalidDataException>(() => Message.Decode(Convert.FromHexString(hex), Routes));
}
