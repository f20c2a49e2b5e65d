namespace tovo.City;

// The offline editor's attack mode, in which a tap on the ground sets down an attacker.
public partial class CityManager
{
    private const int UnitsOfAKind = 10;

    private static readonly int[] UnitIds = [EditorItems.SwordMan, EditorItems.Archer];

    private readonly int[] _unitsLeft = [UnitsOfAKind, UnitsOfAKind];

    public Common.GameMode gameMode { get; private set; }

    /// <summary>0 for a swordsman, 1 for an archer.</summary>
    public int selectedUnit { get; set; }

    /// <summary>By <see cref="selectedUnit"/>.</summary>
    public IReadOnlyList<int> UnitsLeft => _unitsLeft;

    /// <summary>Replaces the city with the editor's enemy layout, if there is an editor.</summary>
    public void EnterAttackMode()
    {
        if (DataBaseManager.instance is not { } store)
            return;
        UIManager.Instance.CloseAllWindows();
        UIManager.Instance.ShowSceneEnteringWindow(() => LoadEnemyScene(store.GetEnemyScene()));
    }

    private void LoadEnemyScene(SceneData scene)
    {
        DestroyCity(destroyCityPool: true);
        gameMode = Common.GameMode.ATTACK;
        Ground.UpdateAllNodes();
        foreach (var item in scene.items)
            AddItem(item.itemId, item.instanceId, item.posX, item.posZ, immediate: true, ownedItem: false, null);
        if (_itemInstances.Values.FirstOrDefault() is { } first)
            CameraManager.instance.CenterOn(first.GetCenterPosition());
        Array.Fill(_unitsLeft, UnitsOfAKind);
        AttackOverlayWindowScript.instance?.ShowCounters();
    }

    private void PlaceUnit(Vector3 point)
    {
        if (_unitsLeft[selectedUnit] < 1)
            return;
        var cell = Vector3.Clamp(point, Vector3.Zero, new Vector3(Ground.nodeWidth - 1, 0, Ground.nodeHeight - 1));
        AddItem(UnitIds[selectedUnit], -1, (int)cell.X, (int)cell.Z, immediate: true, ownedItem: false, null);
        _unitsLeft[selectedUnit]--;
        AttackOverlayWindowScript.instance?.ShowCounters();
    }
}
