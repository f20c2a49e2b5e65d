namespace tovo.UI;

/// <summary>Something that a tap on the button of the same node does.</summary>
public abstract class ButtonBehaviour : Component
{
    protected Button Button { get; private set; } = null!;

    public abstract void OnClick();

    protected override void OnAttached()
    {
        Button = Node.GetOrAdd<Button>();
        Button.Clicked.Add(OnClick);
    }
}
