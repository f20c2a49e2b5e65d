/*
 * Builds the game server's tracking requests. Each method packs its arguments into a JSON object,
 * with numbers turned to text by Digits, and returns the enumerator from Fetch for the caller to
 * run; the reply goes to the Response passed in.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator LogMetric(string eventName, Response response) =>
        Fetch("city.trackingHandler.metrics", response, new() { ["event"] = eventName });

    /// <summary>
    /// Uses the same route as the overload above, adding the onboarding type and step to the event
    /// name.
    /// </summary>
    public IEnumerator LogMetric(int onboardingType, string eventName, int onboardingStep, Response response) =>
        Fetch(
            "city.trackingHandler.metrics",
            response,
            new()
            {
                ["type"] = Digits(onboardingType),
                ["step"] = Digits(onboardingStep),
                ["event"] = eventName,
            }
        );

    public IEnumerator LogTutorialStep(int tutorialStep, string tutorialType, Response response) =>
        Fetch(
            "city.trackingHandler.tutorial",
            response,
            new() { ["type"] = tutorialType, ["step"] = Digits(tutorialStep) }
        );

    /// <summary>
    /// This and the next two share one route, so the server can tell them apart only by the keys in
    /// the body.
    /// </summary>
    public IEnumerator LogStoreTab(Response response, string tab) =>
        Fetch("city.trackingHandler.store", response, new() { ["tab"] = tab });

    /// <summary>
    /// Cloned so that the caller's object stays separate from the one given to Fetch; a JSON node
    /// can have only one parent.
    /// </summary>
    public IEnumerator LogEnterStore(Response response, JsonObject message) =>
        Fetch("city.trackingHandler.store", response, message.DeepClone().AsObject());

    public IEnumerator LogMoreDetailsStorePack(Response response, string externalPackId) =>
        Fetch("city.trackingHandler.store", response, new() { ["externalId"] = externalPackId });

    public IEnumerator TrackRateMyApp(Response response, string option, string trigger) =>
        Fetch("city.trackingHandler.rateMyApp", response, new() { ["rated"] = option, ["trigger"] = trigger });

    public IEnumerator SendGooglePlayerStats(JsonObject stats, Response response) =>
        Fetch("city.trackingHandler.logGooglePlayServices", response, stats.DeepClone().AsObject());
}
