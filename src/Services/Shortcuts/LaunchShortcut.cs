/*
 * Immutable value of IShortcuts.Launch, which is cleared by setting it to null.
 */
namespace Zund.Services;

public sealed record LaunchShortcut(string Action, bool FromBackground);
