/*
 * Runs the real program against several servers and compares the ids they receive, then looks at
 * the save and the file modes it leaves behind. All runs share one data folder, one after another,
 * so each finds what the earlier ones stored.
 */
using Zund.LocalServer;

namespace Zund.Desktop.Tests;

/// <summary>What other servers, and other users of the machine, get to know of a player.</summary>
public sealed class VisitTests : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly DirectoryInfo _parent = Directory.CreateTempSubdirectory("zund-");

    /// <summary>
    /// Not created here: the program makes it, so its access rights can be checked at the end.
    /// </summary>
    private string Folder => Path.Combine(_parent.FullName, "data");

    public void Dispose() => _parent.Delete(recursive: true);

    [Fact]
    public async Task EachServerKnowsAPlayerByAnIdOfItsOwn()
    {
        using var display = await Display.Open();
        string[] ids;
        using (
            GameServer first = Start(),
                second = Start()
        )
            ids = [await Visit(first, display), await Visit(second, display), await Visit(first, display)];
        // Visits 0 and 2 went to the same server, visit 1 to the other.
        Assert.Equal(ids[0], ids[2]);
        Assert.NotEqual(ids[0], ids[1]);

        // The folder's own server is no stranger, however it is reached.
        using (var game = new RunningProgram(Folder, display.Name))
            await game.Logs("reports.log", "(END_CONNECTOR_ENTRY)");
        using (var server = new RunningProgram(Folder, display: "", "serve", "--port", "0"))
        {
            // Port 0 lets the system choose, so the real port has to be read from the log.
            var port = await server.Logs("server.log", @"listens on port (\d+)");
            await server.Logs("server.port", "(.+)");
            using var game = new RunningProgram(Folder, display.Name, "--server", $"localhost:{port}");
            await game.Logs("reports.log", "(END_CONNECTOR_ENTRY)");
        }
        // One device after a local game and a visit through localhost means that both came in
        // under the same id.
        Assert.Single(SavedGame.Devices(Folder));

        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, ModeOf(""));
        foreach (var file in (string[])["preferences.json", "save.db"])
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, ModeOf(file));
    }

    private static GameServer Start() => GameServer.Start(new ServerOptions { World = WorldSize.Few });

    private async Task<string> Visit(GameServer server, Display display)
    {
        var entered = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        // The handler stays subscribed, so the third visit also calls the one left by the first.
        // TrySetResult ignores that second result, where SetResult would throw.
        server.Received += (route, body) =>
        {
            if (route == "connector.entryHandler.entry")
                entered.TrySetResult((string)body["newUid"]!);
        };
        // Killed when the method returns, which leaves the folder free for the next visit.
        using var game = new RunningProgram(Folder, display.Name, "--server", $"127.0.0.1:{server.Port}");
        return await entered.Task.WaitAsync(Patience);
    }

    private UnixFileMode ModeOf(string name) => File.GetUnixFileMode(Path.Combine(Folder, name));
}
