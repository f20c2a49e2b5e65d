/*
 * Turns a tap into one step of UIWindow's history. OnClick checks forceDisable at once and starts
 * a routine, which by default waits for the end of the frame. The action, window and other flags
 * are read after that wait, so changes made meanwhile still count.
 */
namespace tovo.UI;

/// <summary>A button that drives the window history.</summary>
public class UIWindowButton : ButtonBehaviour
{
    public enum Action
    {
        Show,
        Hide,
        GoBack,
        ShowClean,
    }

    public Node? window
    {
        // The result of FindWindow is not stored, so it runs on each read until a window is set.
        get => field ?? FindWindow?.Invoke();
        set;
    }

    /// <summary>Stands in for <see cref="window"/>, so that a window is built only when it is first wanted.</summary>
    public Func<Node>? FindWindow { get; init; }
    public Action action { get; set; } = Action.Hide;
    public bool hideLauncher { get; set; } = true;
    public bool eraseHistory { get; set; }
    public bool executeOnEndOfFrame { get; set; } = true;
    public bool forceDisable { get; set; }

    public override void OnClick()
    {
        if (!forceDisable)
            StartRoutine(HandleWindowsOnEndOfFrame());
    }

    private IEnumerator HandleWindowsOnEndOfFrame()
    {
        if (executeOnEndOfFrame)
            yield return Wait.EndOfFrame;
        switch (action)
        {
            case Action.Show when window != null:
                // Close leaves no current window and an empty history, so Show records nothing to
                // go back to.
                if (eraseHistory)
                    UIWindow.Close();
                UIWindow.Show(window, hideLauncher);
                break;
            case Action.Hide:
                UIWindow.Close();
                break;
            case Action.GoBack:
                UIWindow.GoBack();
                break;
            case Action.ShowClean:
                // Unlike Show, this also runs without a window, and then just returns to the root.
                UIWindow.ShowClean(window, hideLauncher);
                break;
        }
    }
}
