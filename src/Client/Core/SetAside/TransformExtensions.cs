namespace tovo.Core;

public static class TransformExtensions
{
    /// <summary>Destroys the children, which still count until the end of the frame.</summary>
    public static Node Clear(Node transform)
    {
        foreach (var child in transform.Children)
            child.Destroy();
        return transform;
    }
}
