namespace tovo.Tutorial;

/// <summary>For a button of the newer screens, which is the same widget.</summary>
public sealed class UGUIToggleButton : NGUIToggleButton;
