/*
 * Tests the desktop services against real files, loopback sockets and a clock that stands still
 * until a test advances it. Every test gets a temporary folder of its own, which Dispose removes.
 * Persistence is checked by building a second object over the same folder, and network behaviour
 * by a small server inside the test. Where a call waits for such a server, the test starts the
 * call first, plays the server, and only then awaits the result.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Zund.Protocol;
using static Zund.Services.ReachabilityStatus;

namespace Zund.Services.Tests;

public sealed class DesktopServicesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;
    /// <summary>
    /// Advancing this clock also fires the timers that fall due on it, so a minute of polling takes
    /// no real time.
    /// </summary>
    private readonly FakeTimeProvider _clock = new(new DateTimeOffset(2040, 1, 1, 0, 0, 0, TimeSpan.Zero));

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private string At(string name) => Path.Combine(_folder, name);

    [Fact]
    public void ALocalGameIsOnlineAndOnTimeAndKeepsItsIdentity()
    {
        var first = DesktopServices.Create(_folder, _clock);
        first.Shortcuts.Dynamic = [new("1", ShortcutIcon.None, "image", "Boosts", "")];
        first.Reachability.Verify();
        Assert.Equal(NetVerified, first.Reachability.Status);
        // Names under .invalid never resolve, so the zero offset cannot have come from that host.
        Assert.Equal(TimeSpan.Zero, first.TimeServer.GetOffset("unreachable.invalid", TimeSpan.FromSeconds(5)));

        // Built over the same folder, so what it shares with the first can only have come through
        // the files.
        var second = DesktopServices.Create(_folder, _clock);
        Assert.Equal(first.Device, second.Device);
        Assert.Equal("Boosts", Assert.Single(second.Shortcuts.Dynamic).Title);
    }

    /// <summary>
    /// With ReadWrite the file opens but holds JSON that breaks off; with None it cannot even be
    /// opened while the test holds it. Both must end with the old bytes in the .damaged file.
    /// </summary>
    [Theory]
    [InlineData(FileShare.ReadWrite)]
    [InlineData(FileShare.None)]
    public void AnIdentityThatCannotBeReadIsSetAsideAndNotWrittenOver(FileShare othersMay)
    {
        File.WriteAllText(At("games-identities.json"), "{\"Key\":");

        using (File.Open(At("games-identities.json"), FileMode.Open, FileAccess.Read, othersMay))
            DesktopServices.Create(_folder, _clock).Games.SignOut();

        Assert.Equal("{\"Key\":", File.ReadAllText(At("games-identities.json.damaged")));
        // The quote after the colon tells a newly written key from the broken text, which stops at
        // the colon.
        Assert.StartsWith("{\"Key\":\"", File.ReadAllText(At("games-identities.json")));
    }

    [Fact]
    public void ReachabilityReportsOnlyChanges()
    {
        var online = true;
        var reachability = new PolledReachability(() => online, _clock);
        List<ReachabilityStatus> seen = [];
        reachability.StatusChanged += seen.Add;
        reachability.Verify();
        // Verify has already reported the first two states. The poll that is still true adds
        // nothing, then false and true each add a PendingVerification and a result, which makes
        // six.
        foreach (var state in new[] { true, false, true })
        {
            online = state;
            _clock.Advance(TimeSpan.FromMinutes(1));
        }
        Assert.Equal(
            [PendingVerification, NetVerified, PendingVerification, Offline, PendingVerification, NetVerified],
            seen
        );
    }

    [Fact]
    public void TheReportLogStaysBounded()
    {
        // The event names alone come to 4390 bytes, so the log must drop old entries to stay in
        // range. The sum covers all files in the folder, so moving old entries to another file
        // does not escape the limit.
        var analytics = new LoggedAnalytics("test", new ReportLog(At("reports.log"), _clock, maxBytes: 1000));
        for (var i = 0; i < 500; i++)
            analytics.LogEvent($"EVENT_{i}");

        Assert.InRange(new DirectoryInfo(_folder).GetFiles().Sum(file => file.Length), 1000, 2200);
        Assert.EndsWith("EVENT_499", File.ReadLines(At("reports.log")).Last());
    }

    [Theory]
    [InlineData("answers")]
    [InlineData("answers another question")]
    [InlineData("stays silent")]
    public async Task TheTimeServerGivesAnOffsetOrFails(string behaviour)
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var ntp = new NtpTimeServer(_clock, ((IPEndPoint)server.Client.LocalEndPoint!).Port);
        // GetOffset blocks its thread, so it runs on another while this method plays the server.
        var query = Task.Run(() => ntp.GetOffset("127.0.0.1", TimeSpan.FromSeconds(5)));
        // The request must have arrived before the clock moves, so that it carries the time from
        // before the advance.
        var asked = await server.ReceiveAsync();

        // The server is 90 s ahead, and the packet takes a second each way.
        _clock.Advance(TimeSpan.FromSeconds(behaviour == "stays silent" ? 5 : 2));
        // Bytes 40 to 47 hold the sender's transmit time in NTP's format, with whole seconds in
        // the upper 32 bits. Adding 91L << 32 therefore adds 91 seconds.
        var sent = BinaryPrimitives.ReadInt64BigEndian(asked.Buffer.AsSpan(40));
        var answer = new byte[48];
        (answer[0], answer[1]) = (0x24, 2);
        // An answer repeats the request's transmit time here; any other value belongs to another
        // question.
        BinaryPrimitives.WriteInt64BigEndian(answer.AsSpan(24), behaviour == "answers" ? sent : 1);
        // Sent at 0, received and answered at 91, back at 2: the offset is ((91 - 0) + (91 - 2)) /
        // 2 = 90 seconds.
        BinaryPrimitives.WriteInt64BigEndian(answer.AsSpan(32), sent + (91L << 32));
        BinaryPrimitives.WriteInt64BigEndian(answer.AsSpan(40), sent + (91L << 32));
        if (behaviour != "stays silent")
            await server.SendAsync(answer, asked.RemoteEndPoint);

        if (behaviour == "answers")
            Assert.Equal(TimeSpan.FromSeconds(90), await query);
        else
            await Assert.ThrowsAnyAsync<SystemException>(() => query);
    }

    [Fact]
    public async Task ABundleIsFetchedOncePerHash()
    {
        var store = new BundleStore(At("cache"));
        // Overwrites the site's bundle and manifest, then returns the hash that the new manifest
        // gives. Other content gives another hash, which is what makes the store fetch again.
        async Task<string> Publish(byte content)
        {
            var bundle = new AssetBundle(new Dictionary<string, byte[]> { ["picture.svg"] = [content] });
            BundleManifest.Publish(At("site"), "manifest", new Dictionary<string, AssetBundle> { ["pack"] = bundle });
            return BundleManifest.Parse(await store.Fetch(At("site/manifest")))!.GetHash("pack");
        }
        async Task<byte> Load(string hash) => (await store.Load(At("site/pack"), hash)).Find("picture")![0];

        var first = await Publish(1);
        Assert.Equal(1, await Load(first));
        var second = await Publish(2);
        // The site now holds the second bundle, so a 1 can only come from the cache.
        Assert.Equal(1, await Load(first));
        Assert.Equal(2, await Load(second));
        // Loading the second version has dropped the first from the cache. The store must go back
        // to the site, where the content no longer matches the hash asked for.
        await Assert.ThrowsAsync<InvalidDataException>(() => Load(first));

        // With the site's file gone and the cache cleared, nothing is left to load from.
        File.Delete(At("site/pack"));
        store.ClearCachedVersions("pack");
        await Assert.ThrowsAsync<FileNotFoundException>(() => Load(second));
    }

    [Fact]
    public async Task ABundleThatCannotBeCachedStillLoads()
    {
        // A file under the cache's name keeps a folder from being made there, so storing fails
        // while the source stays readable.
        File.WriteAllText(At("cache"), "in the folder's place");
        var bundle = new AssetBundle(new Dictionary<string, byte[]> { ["picture.svg"] = [1] }).ToBytes();
        File.WriteAllBytes(At("pack"), bundle);

        var loaded = await new BundleStore(At("cache")).Load(At("pack"), AssetBundle.HashOf(bundle));

        Assert.NotNull(loaded.Find("picture"));
    }

    [Fact]
    public async Task AnHttpAddressIsDownloaded()
    {
        using var site = new TcpListener(IPAddress.Loopback, 0);
        site.Start();
        // Not awaited yet, because this same method has to accept the connection and write the
        // response.
        var download = new BundleStore(At("cache")).Fetch($"http://{site.LocalEndpoint}/manifest");
        using var visitor = await site.AcceptTcpClientAsync();
        Assert.StartsWith("GET /manifest", await new StreamReader(visitor.GetStream()).ReadLineAsync());
        // Content-Length lets the client finish the body while the connection stays open.
        visitor.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{}"u8);

        Assert.Equal("{}"u8.ToArray(), await download);
        Assert.Null(BundleManifest.Parse(await download));
    }

    [Fact]
    public void DependenciesComeDeepestFirstAndCyclesEnd()
    {
        var manifest = new BundleManifest(
            new()
            {
                ["a"] = new("", ["b", "c"]),
                ["b"] = new("", ["c"]),
                ["c"] = new("", ["a"]),
            }
        );
        // c comes before b, which needs it, and only once although a needs it too. The cycle leads
        // back to a, which is not listed among its own dependencies.
        Assert.Equal(["c", "b"], manifest.GetAllDependencies("a"));
    }
}
