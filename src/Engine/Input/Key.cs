/*
 * Lists keys and editing commands; Navigator acts on arrows, Enter and Tab.
 */
namespace Zund.Engine;

public enum Key
{
    Escape,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Tab,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}
