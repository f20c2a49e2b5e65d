using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace tovo.Net;

/// <summary>The server's configuration as last downloaded, with its id. Both files are plain ASCII.</summary>
/// <param name="server">Names the server in use. What another one sent is of no use for it, whatever its id.</param>
public sealed class ConfigCache(string folder, string server)
{
    /// <summary>The id that makes the gate send its configuration.</summary>
    public const string NoId = "EMPTY";

    private readonly string _persistentConfigIdPath = Path.Combine(folder, "configId.json");
    private readonly string _persistentConfigPath = Path.Combine(folder, "config.json");

    /// <summary>An id is only ever given together with a configuration that is as this server sent it.</summary>
    public (string Id, JsonObject? Config) Read() =>
        Parse(_persistentConfigIdPath) is { } id
        && id.Text("server") == server
        && Parse(_persistentConfigPath, id.Text("sha256")) is { Count: > 0 } config
            ? (id.Text("configId"), config)
            : (NoId, null);

    /// <summary>The id goes first and comes back last, so that it never names another configuration than the one stored.</summary>
    public void Write(string id, JsonNode config)
    {
        try
        {
            File.Delete(_persistentConfigIdPath);
            // The default writer escapes everything outside ASCII.
            var text = config.ToJsonString();
            var label = new JsonObject
            {
                ["configId"] = id,
                ["server"] = server,
                ["sha256"] = Hash(Encoding.ASCII.GetBytes(text)),
            };
            AtomicFile.Write(_persistentConfigPath, text);
            AtomicFile.Write(_persistentConfigIdPath, label.ToJsonString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The configuration could not be cached: {Reason}", error.Message);
        }
    }

    private static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private static JsonObject? Parse(string path, string? hash = null)
    {
        try
        {
            return File.Exists(path) && File.ReadAllBytes(path) is var bytes && (hash == null || hash == Hash(bytes))
                ? JsonNode.Parse(bytes) as JsonObject
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning("{File} could not be read: {Reason}", Path.GetFileName(path), error.Message);
            return null;
        }
    }
}
