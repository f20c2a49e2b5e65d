namespace Zund.Services;

public interface IGeolocation
{
    /// <summary>A text in which the device's country code follows an opening parenthesis.</summary>
    Task<string> Ask();
}
