namespace tovo;

/// <summary>Turns the entries and exits of the marked clips of the node's animator into events named by token.</summary>
public sealed class AnimatorStateMachineListener : Component
{
    public sealed record TokenHelper(
        string token,
        Action? OnStateEnterListener = null,
        Action? OnStateExitListener = null
    );

    public List<TokenHelper> listeners { get; } = [];

    public TokenHelper? Find(string token) => listeners.Find(listener => listener.token == token);
}
