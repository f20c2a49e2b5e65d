/*
 * Checks how a data folder is split into one folder per visited server, and when a server counts
 * as the folder's own. VisitFolder decides whether a visited server gets the player's newUid, and
 * DataFolder compares an address with the announced port and the lock. Each test works in a
 * temporary folder of its own, filled by Write and deleted afterwards.
 */
namespace Zund.Desktop.Tests;

public sealed class VisitFolderTests : IDisposable
{
    private const string Preferences = """{"newUid":"secret","language":"de"}""";

    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("last.example:3014", Preferences)]
    [InlineData("earlier.example:3014", Preferences)]
    [InlineData("new.example:3014", """{"language":"de"}""")]
    [InlineData("127.0.0.1:4000", """{"language":"de"}""")]
    public void OnlyServersThatKnewThePlayerKeepHisId(string server, string known)
    {
        Write("preferences.json", Preferences);
        Write("configId.json", """{"configId":"abc","server":"last.example:3014"}""");
        Write("reports.log", """firebase START_CONNECT_POMELO_CLIENT {"host":"127.0.0.1"}""");
        Write("reports.log.old", """firebase START_CONNECT_POMELO_CLIENT {"host":"EARLIER.EXAMPLE"}""");

        // Has to run before configId.json is emptied, or last.example would no longer be found
        // there.
        VisitFolder.KeepLast(_folder);
        Write("configId.json", "{}");

        var visited = VisitFolder.Open(_folder, ServerAddress.Parse(server)!);
        Assert.Equal(known, File.ReadAllText(Path.Combine(visited, "preferences.json")));
    }

    [Fact]
    public void ThisMachineIsOneServerByAllItsNames() =>
        Assert.Equal(
            VisitFolder.Open(_folder, new ServerAddress("localhost", 4000)),
            VisitFolder.Open(_folder, new ServerAddress("127.0.0.1", 4000))
        );

    [Fact]
    public void TheFirstVisitBesideOthersTellsHowToTakeAKingdomAlong()
    {
        List<string> told = [];
        // Port 4000 has no neighbour yet, the first visit to 4001 names localhost_4000, and the
        // second is silent: one message from three visits.
        foreach (var port in (int[])[4000, 4001, 4001])
            VisitFolder.Open(_folder, new ServerAddress("localhost", port), told.Add);
        Assert.EndsWith("beside it: localhost_4000", Assert.Single(told));
    }

    [Fact]
    public void AnAnnouncementCountsOnlyWhileTheFoldersServerRuns()
    {
        var (server, other) = (new ServerAddress("localhost", 4000), new ServerAddress("localhost", 4001));
        DataFolder.AnnounceServer(_folder, server.Port);
        Write("server.lock", "");
        Assert.False(DataFolder.IsServedAt(_folder, server));

        // Holding the file open unshared plays the running server. Its mere existence was not
        // enough above.
        using var running = File.Open(
            Path.Combine(_folder, "server.lock"),
            FileMode.Open,
            FileAccess.Write,
            FileShare.None
        );
        Assert.True(DataFolder.IsServedAt(_folder, server));
        Assert.False(DataFolder.IsServedAt(_folder, other));
    }

    private void Write(string file, string text) => File.WriteAllText(Path.Combine(_folder, file), text);
}
