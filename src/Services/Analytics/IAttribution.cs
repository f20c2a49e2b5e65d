/*
 * Declares how the game reports users, currency and events for attribution; the listener given to
 * Start hears where installs and openings came from.
 */
namespace Zund.Services;

public interface IAttribution
{
    string DeviceId { get; }
    void SetCustomerUserId(string userId);
    void SetCurrencyCode(string currency);
    void Start(string developerKey, string bundleId, bool debug, IConversionListener listener);
    void SendEvent(string name, IReadOnlyDictionary<string, string>? values = null);

    /// <summary>Writes a line to the service's own log.</summary>
    void Note(string what, string text);
}
