namespace tovo.Tutorial;

/// <summary>Does nothing and never finishes, so only an event leaves its state.</summary>
public sealed class NGUICenterOnMonster : StateAction;
