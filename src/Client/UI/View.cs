namespace tovo.UI;

/// <summary>
/// A window, row or other piece of interface whose widgets come from <see cref="Build"/>, kept in the class's
/// ".Layout.cs" file. They are built as the component is added, so a view can be filled before it is shown.
/// </summary>
public abstract class View : Component
{
    protected abstract Node Build();

    protected override void OnAttached() => Node.AddChild(Build());
}
