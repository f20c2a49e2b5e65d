using System.Diagnostics;
using System.Text.Json;

namespace Zund.Harness;

// A real kill, of the worker process that runs the scenario: nothing is closed, flushed or saved.
public sealed partial class Play
{
    private sealed record LastWords(string DataFolder, DateTimeOffset Now);

    /// <param name="note">A file by which <see cref="AfterKill"/> finds the data and the time.</param>
    public void Kill(string note)
    {
        File.WriteAllText(note, JsonSerializer.Serialize(new LastWords(DataFolder, Time.GetUtcNow())));
        Process.GetCurrentProcess().Kill();
    }

    /// <summary>Logged in, in another process, to what <see cref="Kill"/> left.</summary>
    public static Play AfterKill(string note)
    {
        var (folder, now) = JsonSerializer.Deserialize<LastWords>(File.ReadAllText(note))!;
        var game = new Play(folder, new FakeTimeProvider(now));
        game.AtEnd(() => Directory.Delete(folder, recursive: true));
        game.StartGame(seed: null, new Auditor());
        Preferences.SetInt(IAPStoreManager.StartCountKey, 0);
        return game.LogIn();
    }

    /// <summary>This player's soldiers, resources, gold and items on the server, wherever they are.</summary>
    public string Possessions() =>
        OnServer(player =>
            string.Join('\n', Holdings.Of(player).Select(good => $"{good.Key.Name} {good.Value}").Order())
        );
}
