/*
 * Maps route names to numbers and back, and holds a body codec for each direction, all built from
 * one handshake declaration. Client and server each build a table from it, so their encodings
 * agree.
 */
namespace Zund.Protocol;

/// <summary>What a handshake's "sys" declares about routes: their numbers, and which have binary bodies.</summary>
public sealed class RouteTable
{
    private readonly Dictionary<string, ushort> _numbers = [];
    private readonly Dictionary<ushort, string> _names = [];

    public RouteTable(JsonNode? sys = null)
    {
        // Without a "dict" the table stays empty, and NumberOf answers null for every route.
        foreach (var (name, number) in sys?["dict"] as JsonObject ?? [])
        {
            _numbers[name] = (ushort)Json.Number(number);
            _names[_numbers[name]] = name;
        }
        var protos = sys?["protos"] as JsonObject;
        FromClient = new BodyCodec(protos?["client"] as JsonObject);
        FromServer = new BodyCodec(protos?["server"] as JsonObject);
    }

    public BodyCodec FromClient { get; }
    public BodyCodec FromServer { get; }

    public ushort? NumberOf(string route) => _numbers.TryGetValue(route, out var number) ? number : null;

    public string NameOf(ushort number) =>
        _names.GetValueOrDefault(number) ?? throw new InvalidDataException($"Unknown route number {number}");
}
