/*
 * Shows a scene's tooltip at the pointer through one static instance, the component created last;
 * without one, Show does nothing. Hidden means transparent and shrunk while the node stays active,
 * and _triggerObject is null just then. A press outside the source, Escape, a resize or the source
 * going inactive hides it.
 */
namespace tovo.UI;

/// <summary>A scene's own tooltip: it pops up at the pointer and stays until something other than its source is pressed.</summary>
public sealed class UIClickTooltip : Component
{
    private const float HiddenScale = 0.8f;

    private static UIClickTooltip? _instance;
    private Node? _triggerObject;

    public static void Show(Node source) => _instance?.SetTooltip(source);

    protected override void OnCreated()
    {
        _instance = this;
        this.IgnoresInput();
        Hide();
    }

    protected override void OnEnabled()
    {
        WhileEnabled(Input.Pressed.Subscribe(OnPress));
        WhileEnabled(Screen.Resized.Subscribe(Hide));
    }

    protected override void OnUpdate()
    {
        if (_triggerObject != null && (!_triggerObject.ActiveInHierarchy || Input.EscapePressed))
            Hide();
    }

    protected override void OnDestroyed()
    {
        if (_instance == this)
            _instance = null;
    }

    private void SetTooltip(Node source)
    {
        // Stops running tweens and resets the scale first, so a tooltip that is already open also
        // grows again from 0.8 to 1.
        Hide();
        _triggerObject = source;
        this.Opacity(1);
        Node.Widget.MoveToScreen(Vector2.Round(Vector2.Clamp(Pointer.Position, Vector2.Zero, Screen.Size)));
        Node.TweenScale(1, 0.3f);
    }

    private void OnPress(Node? pressed)
    {
        // A press on nothing passes null, which counts as outside too.
        if (_triggerObject != null && pressed?.IsWithin(_triggerObject) != true)
            Hide();
    }

    private void Hide()
    {
        _triggerObject = null;
        Node.KillTweens();
        this.Opacity(0).Scale(HiddenScale);
    }
}
