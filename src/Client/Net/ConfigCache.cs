using System.Text.Json;

namespace tovo.Net;

/// <summary>The server's configuration as last downloaded, with its id. Both files are plain ASCII.</summary>
public sealed class ConfigCache(string folder)
{
    /// <summary>The id that makes the gate send its configuration.</summary>
    public const string NoId = "EMPTY";

    private readonly string _persistentConfigIdPath = Path.Combine(folder, "configId.json");
    private readonly string _persistentConfigPath = Path.Combine(folder, "config.json");

    /// <summary>An id is only ever given together with a configuration that could be read.</summary>
    public (string Id, JsonObject? Config) Read() =>
        Parse(_persistentConfigIdPath) is { } id && Parse(_persistentConfigPath) is { Count: > 0 } config
            ? (id.Text("configId"), config)
            : (NoId, null);

    /// <summary>The id goes first and comes back last, so that it never names another configuration than the one stored.</summary>
    public void Write(string id, JsonNode config)
    {
        try
        {
            File.Delete(_persistentConfigIdPath);
            // The default writer escapes everything outside ASCII.
            AtomicFile.Write(_persistentConfigPath, config.ToJsonString());
            AtomicFile.Write(_persistentConfigIdPath, new JsonObject { ["configId"] = id }.ToJsonString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The configuration could not be cached: {Reason}", error.Message);
        }
    }

    private static JsonObject? Parse(string path)
    {
        try
        {
            return File.Exists(path) ? JsonNode.Parse(File.ReadAllBytes(path)) as JsonObject : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning("{File} could not be read: {Reason}", Path.GetFileName(path), error.Message);
            return null;
        }
    }
}
