namespace tovo.UI;

// What nothing calls now.
public sealed partial class Timer
{
    public bool Repeat => repeat;

    public void AddCallback(Action? replacement) => callback = replacement;
}
