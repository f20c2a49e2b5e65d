namespace tovo.Tutorial;

/// <summary>Keeps the highest step of the main flow that this device has reached; step 0 starts the count again.</summary>
public sealed class GA_Onboarding : StateAction
{
    public string stepName { get; init; } = "";
    public int stepNumber { get; init; }

    public static void LogOnboardingEvent(int stepNumber, string StepName) =>
        MetricsManagerHandler.Log_ActionCityView("Onboarding", StepName, $"{(int)Clock.Time}");

    protected override void OnEnter()
    {
        if (stepNumber == 0 || stepNumber > Preferences.GetInt(UIOnboarding.StepKey))
        {
            Preferences.SetInt(UIOnboarding.StepKey, stepNumber);
            LogOnboardingEvent(stepNumber, stepName);
        }
        SkipOnboarding.stepNumber = stepNumber;
        Finish();
    }
}
