namespace tovo.UI;

/// <summary>Shows a container exactly while a widget is to be seen on the screen.</summary>
public sealed class CheckWidgetStatus(Node widget, Node container) : Component
{
    private bool lastStatus;

    protected override void OnUpdate()
    {
        var visible = widget.ActiveInHierarchy && widget.Widget.ScreenRect.Overlaps(Screen.Rect);
        if (visible != lastStatus)
            container.SetActive(lastStatus = visible);
    }
}
