namespace tovo.UI;

/// <summary>
/// Holds a lead picture's height once the player presses anything, or a list that gets shorter, as when a reward is
/// collected, would slide away from the pointer. Another tab brings another list, for which the picture may grow again.
/// </summary>
public sealed class SteadyReach : Component
{
    private float? _reach;
    private bool _changesTab;

    protected override void OnEnabled() => WhileEnabled(Input.Pressed.Subscribe(OnPress));

    protected override void OnUpdate()
    {
        if (_changesTab && !Pointer.IsDown)
            LetGo();
    }

    protected override void OnDisabled() => LetGo();

    private void OnPress(Node? pressed)
    {
        _changesTab = pressed?.GetInParents<Toggle>() != null;
        if (_reach != null)
            return;
        _reach = Node.Widget.Reach;
        Node.Widget.Reach = Math.Min(Node.Widget.Reach, Node.Widget.Height);
    }

    private void LetGo()
    {
        _changesTab = false;
        Node.Widget.Reach = _reach ?? Node.Widget.Reach;
        _reach = null;
    }
}
