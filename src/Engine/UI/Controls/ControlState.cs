/*
 * Names the looks of a control; Slider switches between Normal and Disabled.
 */
namespace Zund.Engine;

public enum ControlState
{
    Normal,
    Hovered,
    Pressed,
    Disabled,
}
