/*
 * Sets the side or turn from which an Image's FillAmount grows.
 */
namespace Zund.Engine;

public enum FillDirection
{
    Rightwards,
    Leftwards,
    Upwards,
    Downwards,

    /// <summary>From twelve o'clock.</summary>
    Clockwise,
    Anticlockwise,
}
