using tovo.UserInput;

namespace tovo.Tutorial;

/// <summary>An arrow that goes at a touch of the city or the map, or, outside the tutorial, after a while.</summary>
public abstract class PassingArrow : View
{
    private const float maxSecondsVisible = 10;

    public abstract void DestroyMe();

    protected override void OnEnabled()
    {
        WhileEnabled(UserInputManager.OnFingerDownEvent.Subscribe(OnMap));
        WhileEnabled(Input.Pressed.Subscribe(OnPress));
        WhileEnabled(() => Invoke(Expire, maxSecondsVisible), () => CancelInvoke(Expire));
    }

    private void OnMap(Vector3 notUsed) => DestroyMe();

    // The city has no surface of its own: it is what a press meets where there is no widget.
    private void OnPress(Node? pressed)
    {
        if (pressed == null)
            DestroyMe();
    }

    private void Expire()
    {
        if (!UIManager.Instance.IsTutorialActive)
            DestroyMe();
    }
}
