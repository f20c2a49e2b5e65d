namespace tovo;

/// <summary>What a host tells the game about the world it runs in.</summary>
/// <param name="Host">The gate's host.</param>
/// <param name="Age">How long the process has run already.</param>
public sealed record GameOptions(
    PhoneServices Services,
    TimeProvider Clock,
    string Host,
    int Port,
    TimeSpan Age = default
);
