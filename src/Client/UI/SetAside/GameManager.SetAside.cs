namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    public UnityAtlases unityAtlases { get; } = new();
}
