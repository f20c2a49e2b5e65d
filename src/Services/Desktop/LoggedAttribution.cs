/*
 * Writes attribution calls to the report log and plays the part of the network's answer, which
 * reports an organic install.
 */
namespace Zund.Services;

public sealed class LoggedAttribution(string deviceId, ReportLog log) : IAttribution
{
    private const string Service = "attribution";

    public string DeviceId => deviceId;

    public void SetCustomerUserId(string userId) => log.Write(Service, "user", userId);

    public void SetCurrencyCode(string currency) => log.Write(Service, "currency", currency);

    public void Start(string developerKey, string bundleId, bool debug, IConversionListener listener)
    {
        log.Write(Service, "start", bundleId);
        // The listener is called before Start returns, so it must be ready for the answer when it
        // is passed in.
        listener.onConversionDataSuccess("""{"status":"Organic"}""");
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string>? values = null) =>
        log.Write(Service, name, values);

    public void Note(string what, string text) => log.Write(Service, what, text);
}
