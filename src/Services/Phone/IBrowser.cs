namespace Zund.Services;

public interface IBrowser
{
    /// <summary>Hands a web or mail address to the system. Any other kind of address is ignored.</summary>
    void OpenUrl(string url);
}
