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

/// <summary>Hears where an install or an app opening came from; the data is JSON text.</summary>
public interface IConversionListener
{
    void onConversionDataSuccess(string data);
    void onConversionDataFail(string error);
    void onAppOpenAttribution(string data);
    void onAppOpenAttributionFailure(string error);
}
