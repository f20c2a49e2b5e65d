namespace tovo;

/// <summary>A shown or hidden state with events. <see cref="Hide"/> only raises <see cref="onHide"/>, which does the hiding.</summary>
public class ShowHideComponent : Component
{
    public enum ShowHideState
    {
        Shown,
        Hidden,
    }

    public event Action? onShow;
    public event Action? onHide;

    /// <summary>The state taken, without an event, whenever the component is enabled.</summary>
    public ShowHideState onEnabledState { get; set; }
    public ShowHideState showHideState { get; private set; }
    public bool IsShown => showHideState == ShowHideState.Shown;

    public virtual void Show()
    {
        SetActive(true);
        Change(ShowHideState.Shown, onShow);
    }

    public virtual void Hide() => Change(ShowHideState.Hidden, onHide);

    protected override void OnEnabled() => showHideState = onEnabledState;

    private void Change(ShowHideState state, Action? changed)
    {
        if (showHideState == state)
            return;
        showHideState = state;
        changed?.Invoke();
    }
}
