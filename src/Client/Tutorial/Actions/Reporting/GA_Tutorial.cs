namespace tovo.Tutorial;

/// <summary>Reports a step of the "Train" or "Research" flow to the server.</summary>
public sealed class GA_Tutorial : StateAction
{
    public string stepName { get; init; } = "";
    public int stepNumber { get; init; }

    public static void LogTutorialEvent(int stepNumber, string StepName)
    {
        MetricsManagerHandler.Log_ActionCityView("Tutorial", StepName, $"{(int)Clock.Time}");
        GameManager.Instance.LogTutorialStep(stepNumber, UIOnboarding.TutorialType);
    }

    protected override void OnEnter()
    {
        LogTutorialEvent(stepNumber, stepName);
        Finish();
    }
}
