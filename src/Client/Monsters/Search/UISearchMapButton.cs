/*
 * Remembers whether the bottom bar or the search popup is open and raises an event at each change;
 * the subscribers do the showing. OnTap flips the state, while ShowBottomBar only ever goes back
 * to the bar. A switch of view and fresh init data both lead back to it.
 */
namespace tovo.UI;

/// <summary>The map's search button, which switches between the bottom bar and the search popup.</summary>
public sealed class UISearchMapButton : ShowHideComponent
{
    public enum State
    {
        BottomBar_Visible,
        SearchMap_Visible,
    }

    public event Action? showSearchMapPopup;
    public event Action? showBottomBarPopup;

    public State state { get; private set; }
    public bool isVisible => IsShown;

    public void OnTap()
    {
        var opens = state == State.BottomBar_Visible;
        // The state changes before the event is raised, so a handler that calls ShowBottomBar
        // during closing finds the bar state and does not raise the event again.
        state = opens ? State.SearchMap_Visible : State.BottomBar_Visible;
        (opens ? showSearchMapPopup : showBottomBarPopup)?.Invoke();
    }

    public void ShowBottomBar()
    {
        // OnTap is a toggle, so without this check the call would open the popup when the bar is
        // already showing.
        if (state == State.SearchMap_Visible)
            OnTap();
    }

    /// <summary>Runs once the view has changed, however that came about.</summary>
    public void OnSwitchView()
    {
        ShowBottomBar();
        if (GameManager.inCityView)
            Hide();
        else
            Show();
    }

    protected override void OnAttached() => onHide += () => SetActive(false);

    protected override void OnCreated()
    {
        WhileAlive(GameManager.Instance.onViewSwitched.Subscribe(OnSwitchView));
        WhileAlive(PomeloManager.Instance.InitData.ObserveOnMainThread().Subscribe(_ => ShowBottomBar()));
    }
}
