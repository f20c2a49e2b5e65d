namespace Zund.Services;

public enum ShortcutIcon
{
    None = -1,
}

/// <summary>An entry of the menu on the app's home-screen icon.</summary>
public sealed record DynamicShortcut(string Type, ShortcutIcon Icon, string Image, string Title, string Subtitle);

public sealed record LaunchShortcut(string Action, bool FromBackground);

public interface IShortcuts
{
    /// <summary>The shortcut that opened or resumed the app; whoever acts on it clears it.</summary>
    LaunchShortcut? Launch { get; set; }
    IReadOnlyList<DynamicShortcut> Dynamic { get; set; }
}
