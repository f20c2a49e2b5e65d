namespace Zund.Engine;

/// <summary>
/// What a press is meant for, as the player knows it: a control that is built anew under the same names is still the
/// same, and a renamed one is another. No node stands for the world.
/// </summary>
internal readonly record struct Aim(Node? Node, int Name)
{
    public static Aim At(Node? node) => new(node, NameOf(node));

    /// <summary>The name of a child, with those of all above it.</summary>
    public static int NameOf(int parent, Node child) => HashCode.Combine(parent, child.Name);

    public static int NameOf(Node? node) => node == null ? 0 : NameOf(NameOf(node.Parent), node);

    public bool Replaces(Aim earlier) => Name != earlier.Name || (Node != earlier.Node && earlier.Node.IsAlive());

    /// <summary>Whether the world moved from under the pointer, or back: a pan, or a figure that walks by.</summary>
    public bool PassesFor(Aim earlier) =>
        IsInWorld(Node) && IsInWorld(earlier.Node) && (earlier.Node is not { } node || IsThere(node));

    private static bool IsThere(Node node) => node.ActiveInHierarchy && !HitTest.IsShutOff(node);

    private static bool IsInWorld(Node? node) => node?.GetInParents<Canvas>() is null or { Projection: not null };
}
