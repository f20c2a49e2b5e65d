namespace Zund.Engine;

public abstract partial class Component : IHasNode
{
    public Widget Widget => Node.Widget;

    /// <summary>Stores a setting that the layout depends on. The component need not be on a node yet.</summary>
    protected void ChangeLayout<T>(ref T setting, T value)
    {
        if (Node == null)
            setting = value;
        else
            Widget.Change(ref setting, value);
    }
}
