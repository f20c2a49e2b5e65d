/*
 * Keeps the editor's layout in memory as one GameData and mirrors it to a JSON file in the
 * device's data folder. OnCreated loads the file or writes a first one; after that, each change
 * goes through Enter or RemoveItem on the scene and then Save, which writes the whole layout
 * again. The enemy layout is separate: it is held as a JSON string and never goes into the file.
 */
using System.Text.Json;

namespace tovo.City;

/// <summary>The offline editor's store of a city layout. The game itself keeps its city on the server.</summary>
public sealed class DataBaseManager : Component
{
    /// <summary>
    /// The layout classes hold public fields, which the serializer skips by default; without this
    /// option the file would carry no items.
    /// </summary>
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    private GameData _gameData = new();

    public static DataBaseManager? instance { get; private set; }

    /// <summary>The layout that the attack mode shows, as JSON.</summary>
    public string _enemySceneData { get; set; } = JsonSerializer.Serialize(EnemyVillage.Layout(), Fields);

    private static string FilePath =>
        Path.Combine(PhoneServices.Current.Device.DataFolder, "StreamingAssets", "db.json");
    private SceneData Scene => _gameData.sceneData;

    /// <summary>The stored layout; an empty one first becomes a town centre and a wall.</summary>
    public SceneData GetScene()
    {
        if (Scene.items.Count == 0)
        {
            // Fixed instance ids 1 and 2 cannot clash here, because the list is empty.
            Scene.AddOrUpdateItem(1, EditorItems.IdOf(ShopWindowScript.SubCategory.TOWN_CENTER), 21, 21);
            Scene.AddOrUpdateItem(2, EditorItems.IdOf(ShopWindowScript.SubCategory.WALL), 41, 45);
            Save();
        }
        return Scene;
    }

    /// <summary>
    /// Each call parses the string anew, so changes to one result do not reach the next. A JSON
    /// null gives an empty scene, while malformed text throws.
    /// </summary>
    public SceneData GetEnemyScene() => JsonSerializer.Deserialize<SceneData>(_enemySceneData, Fields) ?? new();

    /// <summary>
    /// Adds or moves one entry for each view in the city and writes the file once at the end;
    /// stored entries without a view stay.
    /// </summary>
    public void SaveScene()
    {
        foreach (var view in CityManager.instance.GetItemInstances().Values)
            Enter(view);
        Save();
    }

    public void UpdateItemData(BaseItemScript view)
    {
        Enter(view);
        Save();
    }

    public void RemoveItem(BaseItemScript view)
    {
        Scene.RemoveItem(view.instanceId);
        Save();
    }

    protected override void OnCreated()
    {
        instance = this;
        // The folder has to exist before the first Save.
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        if (File.Exists(FilePath))
            Load();
        else
            Save();
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    private void Enter(BaseItemScript view) =>
        Scene.AddOrUpdateItem(view.instanceId, view.itemData.id, view.GetPositionX(), view.GetPositionZ());

    private void Load()
    {
        // Only bad JSON is caught; a failed read still throws. After bad JSON the empty layout
        // from the field's initializer stays in use, and the file keeps its old text until the
        // next Save.
        try
        {
            _gameData = JsonSerializer.Deserialize<GameData>(File.ReadAllText(FilePath), Fields) ?? new();
        }
        catch (JsonException error)
        {
            Log.Warning("The stored layout is unreadable, so it starts empty: {Reason}", error.Message);
        }
    }

    private void Save() => AtomicFile.Write(FilePath, JsonSerializer.Serialize(_gameData, Fields));
}
