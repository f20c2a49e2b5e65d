namespace tovo.UI;

/// <summary>On a scroll view: glides an item to its middle.</summary>
public sealed class ScrollRectEnsureVisible : Component
{
    public void CenterOnItem(Node target) => Node.Require<ScrollView>().CenterOn(target, animate: true);
}
