namespace Zund.Engine;

/// <summary>A node or one of its components: what the chainable modifiers work on.</summary>
public interface IHasNode
{
    Node Node { get; }
}
