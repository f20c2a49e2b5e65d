namespace Zund.Services;

/// <summary>Hears where an install or an app opening came from; the data is JSON text.</summary>
public interface IConversionListener
{
    void onConversionDataSuccess(string data);
    void onConversionDataFail(string error);
    void onAppOpenAttribution(string data);
    void onAppOpenAttributionFailure(string error);
}
