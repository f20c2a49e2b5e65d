using System.Diagnostics;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Zund.LocalServer;
using Zund.LocalServer.Accounts;
using Zund.Protocol;

namespace Zund.Desktop.Tests;

/// <summary>The real program in its real window. Disposing kills it, with no chance to save anything.</summary>
internal sealed class RunningGame : IDisposable
{
    private const string ClientId = "test";
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly string _folder;
    private readonly Process _process;
    private PomeloClient? _link;

    public RunningGame(string folder, string display)
    {
        _folder = folder;
        File.Delete(Path.Combine(folder, "reports.log"));
        var program = Path.Combine(AppContext.BaseDirectory, "Zund.Desktop.dll");
        _process = Process.Start(
            new ProcessStartInfo("dotnet", [program, "--data", folder]) { Environment = { ["DISPLAY"] = display } }
        )!;
    }

    /// <summary>The resources, as last pushed.</summary>
    public long[] Stock { get; private set; } = [];

    /// <summary>Waits for the city, then takes the session over from the game's own client. Gives the player's state.</summary>
    public async Task<JsonNode> TakeOver()
    {
        using var timeOut = new CancellationTokenSource(Patience);
        while (!Read("reports.log").Contains("END_SHOW_CITY_VIEW"))
        {
            Assert.False(_process.HasExited, Read("zund.log"));
            await Task.Delay(100, timeOut.Token);
        }
        var port = int.Parse(Regex.Matches(Read("zund.log"), @"listens on port (\d+)")[^1].Groups[1].Value);
        var connected = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _link = new PomeloClient("127.0.0.1", port, closed: null, TimeProvider.System);
        _link.on(
            "onRefreshResources",
            body => Stock = [.. body!.AsObject().Select(kind => (long)kind.Value!["realAmount"]!)]
        );
        _link.Connect(_ => connected.SetResult());
        await connected.Task.WaitAsync(Patience);
        ShouldKnowOneDevice();
        // The game's server gives an unknown id the account that was played last.
        await Ask("connector.entryHandler.entry", new { newUid = ClientId });
        var state = await Ask("city.cityHandler.initGame", new { });
        // Answered after the pushes that follow the state.
        await Ask("city.cityHandler.postInitGame", new { });
        return state["player"]!;
    }

    public async Task<JsonNode> Ask(string route, object body)
    {
        var replied = new TaskCompletionSource<JsonNode>(TaskCreationOptions.RunContinuationsAsynchronously);
        _link!.request(route, Wire.ToJson(body), replied.SetResult);
        var reply = await replied.Task.WaitAsync(Patience);
        Assert.True((int)reply["code"]! == Reply.Success, $"{route} answered {reply}");
        return reply["msg"]!;
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
        _link?.disconnect();
    }

    private string Read(string name)
    {
        var path = Path.Combine(_folder, name);
        if (!File.Exists(path))
            return "";
        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    // A second device would mean that the client has forgotten who it is.
    private void ShouldKnowOneDevice()
    {
        using var save = new SqliteConnection($"Data Source={_folder}/save.db;Mode=ReadOnly;Pooling=False");
        save.Open();
        using var query = new SqliteCommand("SELECT json FROM documents WHERE name LIKE '%AccountBook'", save);
        var devices = JsonNode.Parse((string)query.ExecuteScalar()!)!["devices"]!.AsObject();
        Assert.Single(devices, device => device.Key != AccountBook.DeviceKey(ClientId));
    }
}
