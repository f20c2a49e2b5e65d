namespace Zund.Services;

/// <summary>An entry of the menu on the app's home-screen icon.</summary>
public sealed record DynamicShortcut(string Type, ShortcutIcon Icon, string Image, string Title, string Subtitle);
