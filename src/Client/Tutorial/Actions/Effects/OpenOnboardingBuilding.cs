namespace tovo.Tutorial;

/// <summary>Opens the screen of each short flow that shows. With neither it stays unfinished.</summary>
public sealed class OpenOnboardingBuilding : StateAction
{
    public required Node onboardingTrain { get; init; }
    public required Node onboardingResearch { get; init; }

    protected override void OnEnter()
    {
        Open(onboardingTrain, BuildingsTypes.BARRACKS);
        Open(onboardingResearch, BuildingsTypes.UNIVERSITY);
    }

    private void Open(Node flow, int building)
    {
        if (!flow.Active)
            return;
        UIMoreMenu.OpenBuildingMenu(building);
        Finish();
    }
}
