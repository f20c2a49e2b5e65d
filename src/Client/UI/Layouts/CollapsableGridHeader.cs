namespace tovo.UI;

/// <summary>A header that a tap opens and closes; its owner adds and clears the rows under it.</summary>
public sealed class CollapsableGridHeader(Node arrow, Action addItems, Action clearItems) : ButtonBehaviour
{
    public event Action? OnCollapsedChanged;

    public bool IsCollapsed { get; set; }

    public override void OnClick()
    {
        IsCollapsed = !IsCollapsed;
        SetCollapsedState();
    }

    public void SetCollapsedState()
    {
        (IsCollapsed ? clearItems : addItems)();
        arrow.TweenLocalRotation(new Vector3(0, 0, IsCollapsed ? 90 : 0), 0.2f);
        OnCollapsedChanged?.Invoke();
    }

    protected override void OnEnabled() => IsCollapsed = true;
}
