using System.Text.Json;

namespace Zund.Services;

/// <summary>Keeps the list as a home screen would, though a desktop has nowhere to show it.</summary>
public sealed class StoredShortcuts(string path) : IShortcuts
{
    public LaunchShortcut? Launch { get; set; }

    public IReadOnlyList<DynamicShortcut> Dynamic
    {
        get
        {
            try
            {
                return File.Exists(path)
                    ? JsonSerializer.Deserialize<DynamicShortcut[]>(File.ReadAllText(path)) ?? []
                    : [];
            }
            catch (JsonException)
            {
                return [];
            }
        }
        set => File.WriteAllText(path, JsonSerializer.Serialize(value));
    }
}
