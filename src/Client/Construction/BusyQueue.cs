namespace tovo.Construction;

/// <summary>The builders, the university or the barracks, as the work that must end before more can start.</summary>
public sealed class BusyQueue(string term, string questionTerm, string icon, Func<QueueTimer?> work)
{
    public static BusyQueue Builders { get; } =
        new(
            "BuildingInProgress",
            "BuildInProgressSpeedUpCurrentBuild",
            "construction_icon",
            () => Game.Instance.GetFreeBuilder() == 0 ? Game.Instance.GetFastestBuildTimer() : null
        );

    public static BusyQueue University { get; } =
        new(
            "ResearchInProgress",
            "ResearchInProgressSpeedUpCurrentResearch",
            "research_icon",
            () => GameManager.isResearchInProgress ? Game.Instance.ResearchTimer : null
        );

    public static BusyQueue Barracks { get; } =
        new(
            "TrainingInProgress",
            "TrainInProgressSpeedUpCurrentTrain",
            "train_icon",
            () => GameManager.isTrainingTroopsInProgress ? Game.Instance.TrainTimer : null
        );

    /// <summary>None while new work can start.</summary>
    public QueueTimer? Timer => work();

    public string Title => Localization.Get(term);
    public string Icon => icon;

    /// <summary>Asks whether to speed the work up or to wait.</summary>
    public void OfferSpeedUp() =>
        UIGeneralModalWithConfirmation.Ask(Title, Localization.Get(questionTerm), OpenSpeedUps).CustomizeForSpeedUp();

    /// <summary>Does nothing when the work has ended meanwhile.</summary>
    public void OpenSpeedUps()
    {
        if (Timer is { } timer)
            UIWindowSpeedup.Open(timer);
    }
}
