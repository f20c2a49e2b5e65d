namespace tovo;

public static class TransformEx
{
    /// <summary>Destroys the children; the node counts none at once.</summary>
    public static Node Clear(this Node transform)
    {
        transform.DestroyChildren();
        return transform;
    }
}
