namespace tovo.UI;

/// <summary>Something that a tap on the button of the same node does.</summary>
public abstract class ButtonBehaviour : Component
{
    protected Button Button { get; private set; } = null!;

    /// <summary>False for what only goes with a click, and stays when the button is given another action.</summary>
    protected virtual bool IsAction => true;

    public abstract void OnClick();

    protected override void OnAttached()
    {
        Button = Node.GetOrAdd<Button>();
        if (IsAction)
            Button.Clicked.Add(OnClick);
        else
            Button.Clicking += OnClick;
    }
}
