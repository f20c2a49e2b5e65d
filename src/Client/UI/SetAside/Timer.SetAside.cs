namespace tovo.UI;

// What nothing calls now.
public sealed partial class Timer
{
    public void AddCallback(Action? replacement) => callback = replacement;
}
