namespace Zund.Desktop;

/// <summary>The game cannot start. The message is meant for the player.</summary>
internal sealed class LaunchException(string message) : Exception(message);
