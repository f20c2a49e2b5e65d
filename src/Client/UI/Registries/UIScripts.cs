namespace tovo.UI;

/// <summary>The windows of <see cref="UIWindows"/> by their classes, to call them, and parts of the HUD. An area adds its own in a partial file.</summary>
public sealed partial class UIScripts(UILayers layers)
{
    private UILayers Layers => layers;

    private T Window<T>()
        where T : Component, new() => layers.Windows.Get<T>();
}
