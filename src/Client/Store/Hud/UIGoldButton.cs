namespace tovo.Store;

/// <summary>Marks the button that the pack store hides while it is open.</summary>
public sealed class UIGoldButton : Component;
