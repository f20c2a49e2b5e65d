namespace Zund.Engine;

/// <summary>Settings for a node and everything under it.</summary>
public sealed class Panel : Component
{
    private const float Invisible = 0.001f;

    /// <summary>At 0 the widgets keep their room but are neither drawn nor hit.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Cuts drawing and hits off at the node's box.</summary>
    public bool Clips { get; set; }
    public float ClipRadius { get; set; }

    /// <summary>How far drawing may leave the box before it is cut off.</summary>
    public Vector2 ClipOverhang { get; set; }
    public bool Grey { get; set; }

    /// <summary>When false, the controls ignore the pointer but still stop it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, the pointer passes through to what lies behind.</summary>
    public bool BlocksInput { get; set; } = true;

    internal bool IsInvisible => Alpha <= Invisible;
}
