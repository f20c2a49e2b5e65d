namespace tovo.Chat;

/// <summary>The button beside a line that the player writes.</summary>
public static class SendButton
{
    public static Button Create(Action onClick) =>
        Theme.IconButton("chat_quill", onClick, Tone.Green, 104).Named("Send");
}
