namespace Zund.Services;

public interface IShortcuts
{
    /// <summary>The shortcut that opened or resumed the app; whoever acts on it clears it.</summary>
    LaunchShortcut? Launch { get; set; }
    IReadOnlyList<DynamicShortcut> Dynamic { get; set; }
}
