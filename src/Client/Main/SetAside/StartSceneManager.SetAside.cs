namespace tovo.Core;

// What nothing calls now.
public sealed partial class StartSceneManager
{
    public void ChangeScene(string sceneName) => StartRoutine(LoadScenes(sceneName, PauseSeconds));
}
