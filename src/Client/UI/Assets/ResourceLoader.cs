/*
 * Caches each picture at its first GetObject and drops it when the last holder lets go, so each
 * GetObject with a path needs one matching OnRemoveActiveObjectInstance.
 */
namespace tovo.UI;

/// <summary>Hands out packed pictures by path and counts who holds each. A path's last step is the sprite's name.</summary>
public sealed partial class ResourceLoader : Singleton<ResourceLoader>
{
    private readonly Dictionary<string, object?> _loadedObjects = [];
    private readonly Dictionary<string, int> _objectsActiveInstances = [];

    public T? GetObject<T>(string? objectPath)
        where T : class
    {
        if (string.IsNullOrEmpty(objectPath))
            return null;
        if (!_loadedObjects.TryGetValue(objectPath, out var loaded))
            _loadedObjects[objectPath] = loaded = TextureHandler.LoadTexture(objectPath);
        // Counts even when the picture is missing or is not a T, so a null result must be released
        // too.
        _objectsActiveInstances[objectPath] = Holders(objectPath) + 1;
        return loaded as T;
    }

    public void OnRemoveActiveObjectInstance(string? objectName)
    {
        // With two holders, the first release leaves 1 and keeps the picture, and the second
        // reaches 0 and drops it. Unknown paths are ignored, so the count cannot go below zero.
        if (objectName == null || Holders(objectName) == 0 || --_objectsActiveInstances[objectName] > 0)
            return;
        _objectsActiveInstances.Remove(objectName);
        _loadedObjects.Remove(objectName);
    }

    public int Holders(string objectPath) => _objectsActiveInstances.GetValueOrDefault(objectPath);
}
