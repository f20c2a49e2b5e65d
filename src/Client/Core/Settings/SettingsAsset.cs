/*
 * Turns a named JSON file into a settings object and puts a default one in its place when that
 * fails, so the game can still start. IAPSettings and ZundEnvironment each keep their result in a
 * static property, so later edits to the file wait for the next run.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace tovo.Core;

/// <summary>Reads the build's settings from content/core/settings.</summary>
public static class SettingsAsset
{
    /// <summary>
    /// The converter lets a file give an enum by name, such as "NAVER" for DeployStore.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>A missing or unreadable file gives the defaults.</summary>
    public static T Load<T>(string name)
        where T : new()
    {
        try
        {
            var text = File.ReadAllText(Path.Combine(ContentFolder.Root, "core", "settings", name + ".json"));
            // A file that holds only the word null deserializes to null, and gets the defaults
            // too.
            return JsonSerializer.Deserialize<T>(text, Options) ?? new T();
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            Log.Warning("The settings {Name} could not be read: {Reason}", name, error.Message);
            return new T();
        }
    }
}
