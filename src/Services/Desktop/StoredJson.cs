using System.Text.Json;

namespace Zund.Services;

/// <summary>A stand-in's own file. A damaged one is set aside, because the next save would write over it.</summary>
internal static class StoredJson
{
    public static T Read<T>(string path)
        where T : new()
    {
        try
        {
            return (File.Exists(path) ? JsonSerializer.Deserialize<T>(File.ReadAllText(path)) : default) ?? new T();
        }
        catch (JsonException)
        {
            File.Move(path, path + ".damaged", overwrite: true);
            Log.Warning("{Path} was damaged and is set aside as {Path}.damaged", path, path);
            return new T();
        }
        catch (IOException error)
        {
            Log.Warning("{Path} could not be read: {Reason}", path, error.Message);
            return new T();
        }
    }
}
