namespace tovo.Accounts;

/// <summary>What a sign-in to the games service is for.</summary>
public enum PlayGamesConnectionType
{
    /// <summary>To link the account to the identity.</summary>
    Normal,

    /// <summary>To log in to the game with the identity.</summary>
    Login,

    /// <summary>A link that the configuration has started.</summary>
    ForceConnect,
}
