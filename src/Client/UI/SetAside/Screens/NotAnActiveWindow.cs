namespace tovo.UI;

/// <summary>Marks a panel whose buttons must not become the current window.</summary>
public sealed class NotAnActiveWindow : Component;
