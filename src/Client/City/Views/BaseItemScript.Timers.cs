namespace tovo.City;

// The building's timers, which belong to the player's state, and collecting what they and the fields yield.
public sealed partial class BaseItemScript
{
    private readonly List<QueueTimer> _runningTimers = [];
    private readonly List<QueueTimer> _finishedTimers = [];

    /// <summary>The timer on the progress bar.</summary>
    public QueueTimer? GetCurrentActiveTimer => _currentActiveTimer;
    public QueueTimer? GetFirstFinishedTimer => _finishedTimers.FirstOrDefault();

    private QueueTimer? _currentActiveTimer => _runningTimers is [var first, ..] ? first : null;
    private bool IsUnderConstruction => _currentActiveTimer is UpgradeBuildingTimer;

    public void CheckExistingTimers()
    {
        if (!ownedItem)
            return;
        CheckUpgradeTimers();
        CheckWorkTimer();
    }

    /// <summary>Takes up the training, healing or research that all buildings of its kind share.</summary>
    public void CheckWorkTimer()
    {
        QueueTimer? work = building switch
        {
            Barracks => Game.Instance.TrainTimer,
            Hospital => Game.Instance.HealTimer,
            University => Game.Instance.ResearchTimer,
            _ => null,
        };
        if (work != null)
            ShowProgress(work);
    }

    public void CheckUpgradeTimers()
    {
        foreach (var timer in Game.Instance.BuildingTimers.Values)
            if (timer != null && timer.TileId == building?.Tile)
                ShowProgress(timer);
    }

    /// <summary>Takes a timer, in place of any other of its kind. The building's own upgrade goes before the rest.</summary>
    public void ShowProgress(QueueTimer _timer)
    {
        var index = _runningTimers.FindIndex(_timer.IsSameKind);
        _finishedTimers.RemoveAll(_timer.IsSameKind);
        if (_timer is { IsCollected: true, TimeLeft: < 1 })
        {
            _finishedTimers.Add(_timer);
            _runningTimers.RemoveAll(_timer.IsSameKind);
        }
        else if (index < 0)
            _runningTimers.Insert(_timer is UpgradeBuildingTimer ? 0 : _runningTimers.Count, _timer);
        else
            _runningTimers[index] = _timer;
        ShowTimers(rebuildOptions: index < 0);
    }

    public void OnFinishTimer(QueueTimer _timer)
    {
        if (_runningTimers.Remove(_timer) && _timer.IsCollected)
            _finishedTimers.Add(_timer);
        ShowTimers(rebuildOptions: true);
        if (_timer is UpgradeBuildingTimer)
            HandleFinishUpgrade();
    }

    public void HandleFinishUpgrade()
    {
        if (building?.Level == Game.constructionMaxLevel)
            UI.ShowItemOptions();
        if (City.GetBuildingOfType(BuildingsTypes.BUILDERS_HUT) is { } hut)
            hut.UI.OnBuildingStateChange(hut.BuildingState);
    }

    public void OnCollectFinishedTimer(QueueTimer _timer)
    {
        _finishedTimers.RemoveAll(_timer.IsSameKind);
        CheckAndUpdateItemStatus();
    }

    public void CollectAction()
    {
        if (building is { IsResourceType: true })
            City.CollectResource(building.ResourceType);
        else
            GetFirstFinishedTimer?.Collect();
    }

    /// <summary>Plays a collection: of a resource, or of a finished timer for 0.</summary>
    public void DoCollect(int resourceType)
    {
        if (resourceType != 0)
            ShowCollectedAmount(resourceType);
        UI.DoCollect();
    }

    /// <summary>Floats this building's share of what all of its type have produced. The shares add up to the whole.</summary>
    public void ShowCollectedAmount(int resourceType)
    {
        var total = Math.Max(1, City.GetTotalProduction(building!.Type));
        var before = City.GetBuildingsOfType(building.Type)
            .TakeWhile(item => item != this)
            .Sum(item => item.building!.Production);
        double amount = Game.Instance.getResource(resourceType).GetCollectAmount;
        UI.ShowCollectedAmount((int)(UpTo(before + building.Production) - UpTo(before)));

        double UpTo(int production) => Math.Round(amount * production / total);
    }

    private void ShowTimers(bool rebuildOptions)
    {
        var current = _currentActiveTimer;
        UI.ShowProgressUi(current != null, current);
        Renderer.ShowScaffold(IsUnderConstruction);
        if (IsUnderConstruction)
            UI.ShowUpgradeUi(false);
        if (current != null)
            checkHelpRequestState(current);
        CheckAndUpdateItemStatus();
        if (rebuildOptions && IsSelected)
            UI.ShowItemOptions();
    }

    private void ClearTimers()
    {
        _runningTimers.Clear();
        _finishedTimers.Clear();
        _helpWatch?.Dispose();
        UI.ShowProgressUi(false, null);
        Renderer.ShowScaffold(false);
    }
}
