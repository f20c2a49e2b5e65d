namespace Zund.LocalServer;

/// <summary>The save cannot be used. The message is meant for the player.</summary>
public sealed class SaveException(string message, Exception? cause = null) : Exception(message, cause);
