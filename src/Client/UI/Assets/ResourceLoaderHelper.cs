namespace tovo.UI;

/// <summary>A view that holds one packed picture at a time, and lets go of it when hidden.</summary>
public abstract class ResourceLoaderHelper : View
{
    private string? loadedObjectPath;

    protected T? GetObject<T>(string newPath)
        where T : class
    {
        ResourceLoader.Instance.OnRemoveActiveObjectInstance(loadedObjectPath);
        loadedObjectPath = newPath;
        return ResourceLoader.Instance.GetObject<T>(newPath);
    }

    protected override void OnDisabled()
    {
        if (ResourceLoader.HasInstance)
            ResourceLoader.Instance.OnRemoveActiveObjectInstance(loadedObjectPath);
        loadedObjectPath = null;
    }
}
