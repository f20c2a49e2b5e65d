/*
 * Names the callbacks that Component.Dispatch selects; Paused and Resumed share OnPaused.
 */
namespace Zund.Engine;

internal enum Hook
{
    Created,
    Enabled,
    Started,
    Update,
    LateUpdate,
    Disabled,
    Destroyed,
    Paused,
    Resumed,
    Quit,
}
