namespace tovo.UI;

/// <summary>Takes a row's place in its list, and holds the row, which is active only while the place is on the screen.</summary>
public sealed class DummyListItem : LayoutFollower
{
    private Node realGameObject = null!;

    public void SetRealObject(Node row)
    {
        realGameObject = row;
        Node.Widget.Size = row.Widget.Size;
        Swap(row, Node);
        row.SetParent(Node);
    }

    /// <summary>Gives the row its place back.</summary>
    public void Release()
    {
        Swap(Node, realGameObject);
        realGameObject.SetActive(true);
        Node.DetachAndDestroy();
    }

    public override void Follow()
    {
        var place = Node.Widget.ScreenRect;
        realGameObject.SetActive(place.Top > 0 && place.Y < Screen.Height);
    }

    private static void Swap(Node leaving, Node coming)
    {
        coming.SetParent(leaving.Parent);
        coming.SiblingIndex = leaving.SiblingIndex;
    }
}
