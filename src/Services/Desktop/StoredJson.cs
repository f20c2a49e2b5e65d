using System.Text.Json;

namespace Zund.Services;

/// <summary>A stand-in's own file. One that cannot be read is set aside, because the next save would write over it.</summary>
internal static class StoredJson
{
    public static T Read<T>(string path)
        where T : new()
    {
        try
        {
            return (File.Exists(path) ? JsonSerializer.Deserialize<T>(File.ReadAllText(path)) : default) ?? new T();
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            File.Move(path, path + ".damaged", overwrite: true);
            Log.Warning(
                "{Path} cannot be read and is set aside as {Path}.damaged: {Reason}",
                path,
                path,
                error.Message
            );
            return new T();
        }
    }
}
