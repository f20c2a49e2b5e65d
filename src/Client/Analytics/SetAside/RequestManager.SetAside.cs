/*
 * Sends an onboarding type and step to a route of their own, under key names that LogMetric does
 * not use.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator LogOnboardingStep(int onboardingType, int onboardingStep, Response response) =>
        Fetch(
            "city.trackingHandler.onboarding",
            response,
            new() { ["onboardingType"] = Digits(onboardingType), ["onboardingStep"] = Digits(onboardingStep) }
        );
}
