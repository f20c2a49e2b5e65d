namespace Zund.Engine;

public abstract partial class Component : IHasNode
{
    public Widget Widget => Node.Widget;
}
