namespace tovo.City;

/// <summary>The offline editor's queue of figures that a building turns out one after another.</summary>
public sealed class TrainingScript : Component
{
    private BaseItemScript _baseItem = null!;
    private Routine? _training;

    /// <summary>Item ids; the first is in training.</summary>
    public List<int> trainingQueue { get; } = [];

    /// <summary>In real time.</summary>
    public double trainingStartTime { get; private set; }

    public static float SecondsFor(int id) => CityItems.GetItem(id)?.configuration.buildTime ?? 0;

    public void SetData(BaseItemScript view)
    {
        _baseItem = view;
        trainingQueue.Clear();
    }

    public void AddToTrainingQueue(int id)
    {
        trainingQueue.Add(id);
        if (trainingQueue.Count == 1)
            TrainHead();
    }

    public void RemoveFromTrainingQueue(int index)
    {
        trainingQueue.RemoveAt(index);
        if (index == 0)
            TrainHead();
    }

    /// <summary>Starts on that figure at once; when it is done, it counts for the head of the queue.</summary>
    public void Train(int id)
    {
        StopRoutine(_training);
        _training = StartRoutine(TurnOut(id));
    }

    private void TrainHead()
    {
        if (trainingQueue is [var id, ..])
            Train(id);
        else
            StopRoutine(_training);
    }

    private IEnumerator TurnOut(int id)
    {
        trainingStartTime = Clock.RealTime;
        yield return Wait.Seconds(SecondsFor(id));

        var city = CityManager.instance;
        var cell = _baseItem.GetRandomFrontCellPosition();
        var figure = city.AddItem(id, -1, (int)cell.X, (int)cell.Z, immediate: true, ownedItem: true, building: null);
        var camp = city.GetItemInstances()
            .Values.Where(view => view.itemData.name == "ArmyCamp")
            .MinBy(view => Vector3.Distance(view.GetPosition(), cell));
        if (camp != null)
            figure?.WalkRandom(camp);

        _training = null;
        if (trainingQueue.Count > 0)
            RemoveFromTrainingQueue(0);
        TrainTroopsWindowScript.instance?.Render();
    }
}
