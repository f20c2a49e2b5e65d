namespace tovo.City;

/// <summary>The root of the editor's file.</summary>
public sealed class GameData
{
    public SceneData sceneData = new();
}
