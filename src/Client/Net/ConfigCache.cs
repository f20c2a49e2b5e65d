using System.Text;
using System.Text.Json;
using Zund.Protocol;

namespace tovo.Net;

/// <summary>The configuration as last downloaded, with its id. Both files are plain ASCII.</summary>
public sealed class ConfigCache(string folder)
{
    /// <summary>The id that makes the gate send its configuration.</summary>
    public const string NoId = "EMPTY";

    private readonly string _persistentConfigIdPath = Path.Combine(folder, "configId.json");
    private readonly string _persistentConfigPath = Path.Combine(folder, "config.json");

    /// <summary>An id is only ever given together with the configuration that it stands for.</summary>
    public (string Id, JsonObject? Config) Read() =>
        Parse(_persistentConfigIdPath) is { } label
        && label.Text("configId") is var id
        && Parse(_persistentConfigPath, id) is { Count: > 0 } config
            ? (id, config)
            : (NoId, null);

    /// <summary>
    /// Whoever answers at a server's address could leave his prices under its id, so only what the id follows from is kept.
    /// Any other server has to send its configuration each time.
    /// </summary>
    public void Write(string id, JsonNode config)
    {
        // The default writer escapes everything outside ASCII.
        var text = config.ToJsonString();
        if (ConfigSeal.Of(Encoding.ASCII.GetBytes(text)) != id)
        {
            Log.Warning("The configuration {Id} is not cached, because its id does not follow from its content", id);
            return;
        }
        try
        {
            AtomicFile.Write(_persistentConfigPath, text);
            AtomicFile.Write(_persistentConfigIdPath, new JsonObject { ["configId"] = id }.ToJsonString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The configuration could not be cached: {Reason}", error.Message);
        }
    }

    private static JsonObject? Parse(string path, string? id = null)
    {
        try
        {
            return
                File.Exists(path) && File.ReadAllBytes(path) is var bytes && (id == null || id == ConfigSeal.Of(bytes))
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
