/*
 * Logs a named event with the player's onboarding type and, if asked, also sends it to the server
 * with a step number.
 */
namespace tovo.Tutorial;

public sealed class SendMetric : StateAction
{
    public string eventName { get; init; } = "";
    public bool sendToBackend { get; init; }
    public int backendStepNumber { get; init; }

    public override string? ErrorCheck() => string.IsNullOrEmpty(eventName) ? "Specify event name." : null;

    protected override void OnEnter()
    {
        var (type, requests) = (UIManager.OnboardingType, GameManager.Instance.m_RequestManager);
        MetricsManager.LogEvent(eventName, "OnboardingType", $"{type}");
        // The request runs on as a routine of the machine; the action finishes without waiting for
        // it.
        if (sendToBackend)
            Machine.StartRoutine(requests.LogMetric(type, eventName, backendStepNumber, new Response()));
        Finish();
    }
}
