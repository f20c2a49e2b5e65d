namespace tovo.Metrics;

/// <summary>Records a gesture on the city or the map, at most once for each time the player touches the screen.</summary>
public abstract class MetricsGesture(string action) : Component
{
    /// <summary>Armed: the screen has been untouched since the last record.</summary>
    public bool resetedCount { get; private set; }

    protected abstract bool IsUnderWay { get; }
    protected abstract GameView? WatchedView { get; }

    protected override void OnUpdate()
    {
        if (!IsUnderWay)
            resetedCount |= !Pointer.IsDown;
        else if (resetedCount && WatchedView is { } view)
            Record(view);
    }

    private void Record(GameView view)
    {
        var views = GameManager.Instance.uiComponents;
        if (!(view == GameView.City ? views.cityView : views.newKingdomview).ActiveInHierarchy)
            return;
        resetedCount = false;
        if (view == GameView.City)
            MetricsManagerHandler.Log_ActionCityView(action);
        else
            MetricsManagerHandler.Log_ActionKingdomView(action);
    }
}
