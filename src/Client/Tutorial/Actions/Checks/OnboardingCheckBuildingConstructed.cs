namespace tovo.Tutorial;

/// <summary>Asks about the farm or the barracks; for any other type it only finishes.</summary>
public sealed class OnboardingCheckBuildingConstructed : StateAction
{
    public int typeBuilding { get; init; }
    public string? GoToNextStep { get; init; }

    /// <summary>It is under construction.</summary>
    public string? GoToBuildStep { get; init; }
    public string? SkipBuildingSteps { get; init; }

    protected override void OnEnter()
    {
        var game = Game.Instance;
        bool? isBuilt = typeBuilding switch
        {
            BuildingsTypes.FARM => game.HasFarmBuildingBuilt(),
            BuildingsTypes.BARRACKS => game.HasBarrackBuildingBuilt(),
            _ => null,
        };
        if (isBuilt == true)
            Send(SkipBuildingSteps);
        else if (isBuilt == false)
            Send(game.HasTimerForBuilding(typeBuilding) ? GoToBuildStep : GoToNextStep);
        Finish();
    }
}
