namespace tovo.UI;

/// <summary>A button that switches another component on or off.</summary>
public sealed class UIButtonComponent(
    Component? target,
    UIButtonComponent.Action action = UIButtonComponent.Action.Disable
) : ButtonBehaviour
{
    public enum Action
    {
        Enable,
        Disable,
        Toggle,
    }

    public override void OnClick() =>
        target?.Enabled = action == Action.Enable || (action == Action.Toggle && !target.Enabled);
}
