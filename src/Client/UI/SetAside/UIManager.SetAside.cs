namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIManager
{
    public void ToggleUI(bool isVisible)
    {
        Node.KillTweens();
        CanvasGroup.Interactable = CanvasGroup.BlocksInput = isVisible;
        CanvasGroup.Fade(isVisible ? 1 : 0, 0.2f);
    }

    /// <param name="intermediateCallback">Runs while the screen is covered.</param>
    public void ShowSceneEnteringWindow(Action intermediateCallback) =>
        ShowWindow<SceneEnteringWindowScript>().OnIntermediate += intermediateCallback;
}
