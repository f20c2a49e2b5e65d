namespace tovo.UI;

public sealed partial class ScreenManager
{
    private Node? lastSelection;

    /// <summary>Keeps a control of the current screen selected at all times.</summary>
    public bool alwaysOnSelection { get; set; } = true;

    /// <summary>The screens never select a control.</summary>
    public bool touchMode { get; set; }

    /// <summary>With the focus ring showing, the back key presses the cancel button without selecting it first.</summary>
    public bool instantCancelButton { get; set; }

    private static Node? SelectionOn(BaseScreen screen) =>
        Navigator.Selected is { ActiveInHierarchy: true } selected && selected.IsWithin(screen.Node) ? selected : null;

    private void KeepSelection()
    {
        if (touchMode || !alwaysOnSelection || Current is not { IsTransitioning: false } screen)
            return;
        if (Navigator.Selected is { ActiveInHierarchy: true })
            lastSelection = SelectionOn(screen) ?? lastSelection;
        else if (lastSelection is { ActiveInHierarchy: true })
            Navigator.Select(lastSelection);
        else if (screen.defaultSelection is { ActiveInHierarchy: true } first)
            Navigator.Select(lastSelection = first);
    }
}
