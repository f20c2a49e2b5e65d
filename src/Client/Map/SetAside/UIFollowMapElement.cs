namespace tovo.UI;

/// <summary>A widget that stays over an object of the map.</summary>
public class UIFollowMapElement : ShowHideComponent
{
    public Node? target { get; private set; }

    public virtual void Init(Node followed)
    {
        target = followed;
        Show();
    }

    public virtual void DoUpdate()
    {
        if (target.IsAlive())
            Node.Widget.Offset = MapController.Instance.GetScreenPosition(target.Position).AsVector2();
    }
}
