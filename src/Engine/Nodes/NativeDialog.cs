namespace Zund.Engine;

/// <summary>A one-button message above everything else. Dialogs wait their turn; the game draws the current one.</summary>
public sealed record NativeDialog(string Icon, string Title, string Message, string Button, Action? Closed)
{
    private static readonly Queue<NativeDialog> Waiting = [];

    public static Signal Changed { get; } = new();

    public static NativeDialog? Current => Waiting.TryPeek(out var dialog) ? dialog : null;

    public static void Show(string icon, string title, string message, string button, Action? closed = null)
    {
        Waiting.Enqueue(new NativeDialog(icon, title, message, button, closed));
        if (Waiting.Count == 1)
            Changed.Fire();
    }

    /// <summary>The press of the current dialog's button.</summary>
    public static void Confirm()
    {
        if (!Waiting.TryDequeue(out var dialog))
            return;
        Changed.Fire();
        dialog.Closed?.Invoke();
    }
}
