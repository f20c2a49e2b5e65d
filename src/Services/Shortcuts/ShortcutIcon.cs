/*
 * Types DynamicShortcut.Icon; its default value, 0, is not None, which is -1.
 */
namespace Zund.Services;

public enum ShortcutIcon
{
    None = -1,
}
