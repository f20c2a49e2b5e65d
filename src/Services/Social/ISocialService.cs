namespace Zund.Services;

/// <summary>The social network's client. Completions run later, on the main thread.</summary>
public interface ISocialService
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    SocialToken? AccessToken { get; }

    /// <summary>An iPhone's limited log-in: the profile's user id with an authentication token.</summary>
    SocialToken? AuthenticationToken { get; }

    /// <param name="gameShown">Hears when the service's dialogs hide or show the game.</param>
    void Init(Action completed, Action<bool>? gameShown = null);

    void LogIn(IReadOnlyList<string> readPermissions, Action<SocialResult> completed);

    void LogOut();

    /// <summary>A Graph request, such as "me/friends?fields=id,name,picture".</summary>
    void Graph(string path, HttpMethod method, Action<SocialResult>? completed = null);

    /// <summary>Reports a purchase to the network's app events.</summary>
    void LogPurchase(decimal value, string currency, IReadOnlyDictionary<string, string> parameters);

    /// <summary>The dialog that invites friends to the game.</summary>
    void AppRequest(
        string message,
        IReadOnlyList<string> to,
        string data,
        string title,
        Action<SocialResult> completed
    );
}
