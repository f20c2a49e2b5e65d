namespace tovo.Core;

/// <summary>A unit of work handed to the main thread.</summary>
public delegate void Task();
