namespace tovo.Events;

/// <summary>A block of <see cref="UICurrentEvent"/>'s stack. It only displays, and is as tall as its content.</summary>
public abstract class UIGameEventBlock : View;
