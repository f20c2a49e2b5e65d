namespace tovo.UI;

/// <summary>
/// Holds a lead picture's height once the player presses anything or news changes the list, which would slide away from
/// the pointer as it gets shorter or longer. Another tab brings another list, for which the picture may grow again.
/// </summary>
public sealed class SteadyReach : Component
{
    private float? _reach;
    private bool _changesTab;

    /// <summary>Whether news holds the height, and the one to go back to.</summary>
    private (bool IsHeld, float? Own) _height;

    /// <summary>Keeps the picture over a list from making room for more rows, too.</summary>
    public static void HoldOver(ScrollView list)
    {
        for (var part = list.Node; part.Parent != null; part = part.Parent)
            part.Parent.Children.Select(sibling => sibling.Get<SteadyReach>())
                .FirstOrDefault(picture => picture is { IsActiveAndEnabled: true })
                ?.HoldHeight();
    }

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

    private void HoldHeight()
    {
        if (!_height.IsHeld)
            _height = (true, Node.Widget.FixedHeight);
        Node.Widget.FixedHeight = Node.Widget.Height;
    }

    private void LetGo()
    {
        _changesTab = false;
        Node.Widget.Reach = _reach ?? Node.Widget.Reach;
        _reach = null;
        if (_height.IsHeld)
            Node.Widget.FixedHeight = _height.Own;
        _height = default;
    }
}
