namespace Zund.Services;

public interface IShareSheet
{
    /// <summary>Lets the player choose an app to send the text with.</summary>
    void Share(string body, string mimeType);
}
