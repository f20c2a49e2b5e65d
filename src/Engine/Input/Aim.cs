namespace Zund.Engine;

/// <summary>
/// What a click is meant for, as the player knows it: a button that has moved, or was built anew under the same names, is
/// still the same, and one that is renamed or costs something else is another. No node stands for the world.
/// </summary>
internal readonly record struct Aim(Node? Node, Stake Stake, int Name)
{
    public static Aim At(Node? hit)
    {
        var node = HitTest.Receiver(hit) ?? hit;
        return new(node, StakeOf(node), NameOf(node));
    }

    public bool IsSame(Aim? earlier) =>
        earlier is { } other
        && (Name, Stake) == (other.Name, other.Stake)
        && (Node == other.Node || !other.Node.IsAlive());

    private static Stake StakeOf(Node? node) =>
        node?.ExistingWidget?.Controls is [Button button, ..] ? button.Stake : Stake.None;

    // A box that only lays out may change while what is in it stays.
    private static int NameOf(Node? node) =>
        node == null ? 0
        : node.ExistingWidget?.Topic is { } topic ? HashCode.Combine(NameOf(node.Parent), node.Name, topic.Text)
        : node.Name is "Row" or "Column" or "Stack" ? NameOf(node.Parent)
        : HashCode.Combine(NameOf(node.Parent), node.Name);
}
