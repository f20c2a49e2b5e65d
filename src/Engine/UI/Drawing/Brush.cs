namespace Zund.Engine;

/// <summary>What the panels and controls above a graphic do to it.</summary>
public readonly record struct Brush(float Alpha, bool Grey, bool Flipped)
{
    /// <summary>The state of the hovered or pressed button that the graphic is part of.</summary>
    internal ControlState Look { get; init; }

    /// <summary>Only pictures are lit, so that the text on them keeps its contrast.</summary>
    internal Color Lit(Color color)
    {
        var gain = Look switch
        {
            ControlState.Hovered => 1.07f,
            ControlState.Pressed => 0.88f,
            _ => 1,
        };
        return new Color(color.R * gain, color.G * gain, color.B * gain, color.A);
    }
}
