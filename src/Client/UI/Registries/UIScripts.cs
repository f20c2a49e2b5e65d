namespace tovo.UI;

/// <summary>The scripts of the windows and the HUD. An area adds its own in a partial file.</summary>
public sealed partial class UIScripts(UILayers layers)
{
    private UILayers Layers => layers;

    private T Window<T>()
        where T : Component, new() => layers.Windows.Get<T>();
}
