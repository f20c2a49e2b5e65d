namespace tovo.UI;

/// <summary>Places its widget anew whenever the window changes its shape. See <see cref="Theme.Arranged"/>.</summary>
public sealed class Arrangement(Action arrange) : Component
{
    protected override void OnAttached() => arrange();

    protected override void OnEnabled()
    {
        arrange();
        WhileEnabled(Screen.Resized.Subscribe(arrange));
    }
}
