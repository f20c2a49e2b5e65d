/*
 * Builds the nodes of a map monster once it is attached: a group with figures, tap box and
 * collision helper, and beside it the plates. The two are separate nodes, so the plates keep the
 * camera's angle whatever the group does. FitToGroup sizes the tap box later, when the figures are
 * known.
 */
namespace tovo.Monsters;

public sealed partial class MapMonster
{
    /// <summary>
    /// A heading in degrees, which Set gives to a monster whose path is nothing but waits.
    /// </summary>
    private const int FacingTheViewer = 200;

    /// <summary>The room round the figures in which a tap still hits the monster.</summary>
    private const float TapMargin = 0.7f;

    /// <summary>Taller than a tile's box, and lower than a march's.</summary>
    private const float TapHeight = 0.6f;
    /// <summary>
    /// Space between the group's radius and the idle plate when the plate hangs below it.
    /// </summary>
    private const float PlateGap = 0.5f;

    private BoxCollider _tapBox = null!;

    protected override void OnAttached()
    {
        var group = new Node("Group", Node)
        {
            Tag = Constants.TAG_KINGDOM_MONSTER,
            Layer = Constants.ZoomLevel1MapLayer,
        };
        groupCreator = group.Add<MonstersGroupCreator>();
        groupController = group.Add(new MonstersGroupController(this));
        // Centred at half its height, so the box reaches from the ground at 0 up to 0.6.
        _tapBox = group.Add(new BoxCollider { Center = Vector3.UnitY * TapHeight / 2 });
        CollisionHelper = group.Add<MapObjectCollisionHelper>();
        CollisionHelper.onRegister += OnEnterBattle;
        CollisionHelper.onUnregister += OnLeaveBattle;

        uiRoot = new Node("Plates", Node)
        {
            Tag = Constants.TAG_KINGDOM_MONSTER,
            Layer = Constants.ZoomLevel1MapLayer,
            LocalEulerAngles = MapScene.CameraAngles,
        };
        uiIdlePlate = MapPlate.Add<UIMonsterIdlePlate>(uiRoot, Vector3.Zero, MapLayers.Names);
        uiBattlePlate = MapPlate.Add<UIMonsterBattlePlate>(uiRoot, Vector3.Zero);
        // MonstersManager looks at whether the node is active to tell if the monster can go back
        // to the pool.
        OnMonsterDestroy += () => SetActive(false);
    }

    private void FitToGroup()
    {
        // Needs the Radius that BuildFormation has just set: a radius of 1 gives a reach of 1.7
        // and a box 3.4 wide and deep.
        var reach = CollisionHelper.Radius + TapMargin;
        _tapBox.Size = new Vector3(2 * reach, TapHeight, 2 * reach);
    }
}
