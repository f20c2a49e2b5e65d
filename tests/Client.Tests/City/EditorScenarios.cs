/*
 * Drives the local city editor: the store and its saved layout, walls, troop training, the attack
 * mode, the train animation and the empty tile's build list. Most scenarios start from the
 * NewPlayer save and mix taps with direct calls on the City and Ground singletons. Place adds
 * items without going through the shop, Named finds them again by item name, and OpenStore gives a
 * store that has just read its file. Waits matter, because training, walking and animations
 * advance with game time.
 */
using static tovo.City.ShopWindowScript;

namespace Zund.Client.Tests.City;

public class EditorScenarios
{
    private static CityManager City => CityManager.instance;
    private static GroundManager Ground => GroundManager.instance;

    /// <summary>
    /// Follows one tower through buying, dragging and demolishing, and after each step compares the
    /// city with a newly opened store. Reading through a new store shows that the change was
    /// written out, not just held in memory.
    /// </summary>
    [Scenario]
    public void An_item_is_bought_moved_and_removed_in_the_store_and_never_on_the_server()
    {
        using var game = Play.From(Saves.NewPlayer);
        Assert.Equal([2496, 7666], OpenStore().GetScene().items.Select(item => item.itemId));

        UIManager.Instance.ShowWindow<ShopWindowScript>();
        game.Tap("DEFENCE").Tap("TOWER").Wait(1).ShouldNotShow("CANNON");
        var tower = Assert.Single(Named("Tower"));
        var id = tower.instanceId;
        // The tower comes with a second item, TowerTop, which must also disappear when the tower
        // is demolished.
        Assert.Single(Named("TowerTop"));
        Assert.Equal(4764, OpenStore().GetScene().GetItem(id)!.itemId);

        var place = Ground.GetFreePositionForItem(2, 2)!.Value;
        game.TapBuilding(tower).DragBuilding(tower, (int)place.X, (int)place.Z).Wait(1);
        // A selected tower must not offer training, unlike the barracks in the queue scenario.
        Assert.DoesNotContain("Train", game.Texts);
        var stored = OpenStore().GetScene().GetItem(id)!;
        Assert.Equal(place, new Vector3(stored.posX, 0, stored.posZ));
        Assert.Empty(game.Sent("moveBuilding"));

        game.Tap("RingDemolish").Wait(1).ShouldNotShow("RingDemolish");
        Assert.Empty(Named("Tower").Concat(Named("TowerTop")));
        // Passing the Free mark as the id asks whether the whole 2 × 2 footprint is empty again,
        // with no item's own cells excused.
        Assert.True(Ground.IsPositionPlaceable(place, 2, 2, GroundManager.Free));
        Assert.Null(OpenStore().GetScene().GetItem(id));
    }

    /// <summary>
    /// Tells wall pieces apart by the texture rectangle of the corner's first quad. Four states are
    /// sampled: alone, joined along x, joined along both axes, and joined along z once the x
    /// neighbour is gone. Four distinct values prove that removal redraws the corner and does not
    /// leave an earlier piece.
    /// </summary>
    [Scenario]
    public void Walls_join_their_far_neighbours_and_part_again()
    {
        using var game = Play.From(Saves.NewPlayer);
        // A free 2 × 2 area holds the corner and both neighbours, so no wall lands on something
        // else.
        var at = Ground.GetFreePositionForItem(2, 2)!.Value;
        var corner = Wall(0, 0);
        var alone = Piece();
        var right = Wall(1, 0);
        var joined = Piece();
        Wall(0, 1);
        var both = Piece();
        City.RemoveItem(right);
        Assert.Equal(4, new[] { alone, joined, both, Piece() }.Distinct().Count());

        Rect Piece() => corner.Renderer.GetRenderQuads[0].Quad.Uv;

        BaseItemScript Wall(int x, int z) =>
            City.AddItem(EditorItems.IdOf(SubCategory.WALL), -1, (int)at.X + x, (int)at.Z + z, true, true, null)!;
    }

    /// <summary>
    /// Neighbouring equal figures are shown as one run, so sword, sword, bow, sword reads x2, x1,
    /// x1, not x3, x1. The minus beside x2 takes one sword from that run; the remaining three
    /// figures are then trained in order.
    /// </summary>
    [Scenario]
    public void The_queue_shows_runs_and_sends_each_figure_to_the_camp()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (barracks, camp) = (Place(SubCategory.BARRACK), Place(SubCategory.CAMP));
        var (sword, bow) = (EditorItems.SwordMan, EditorItems.Archer);
        Assert.Contains("Train", game.TapBuilding(barracks).Wait(1).Texts);
        Array.ForEach([sword, sword, bow, sword], barracks.Training.AddToTrainingQueue);
        UIManager.Instance.ShowWindow<TrainTroopsWindowScript>();
        // The pattern accepts exactly two characters, so a run of ten or more would not be
        // matched.
        Assert.Equal(["x2", "x1", "x1"], game.Frames().Texts.Where(text => text is ['x', _]));

        game.Tap("icon_minus", beside: "x2");
        Assert.Equal([sword, bow, sword], barracks.Training.trainingQueue);
        game.Wait(11);
        Assert.Equal([bow, sword], barracks.Training.trainingQueue);
        game.Wait(26).ShouldShow("EditorQueueEmpty");
        Assert.Equal(2, Named("SwordMan").Count);
        var archer = Assert.Single(Named("Archer"));
        // The archer walks by itself, so the check polls until the cell under it belongs to the
        // camp, and gives up after 30 seconds.
        game.WaitUntil(() => Ground.GetItemInPosition(archer.GetPosition()) == camp, seconds: 30);
    }

    /// <summary>
    /// Each kind starts with ten: one sword leaves the "9" on show, and eleven archer taps still
    /// set down just ten.
    /// </summary>
    [Scenario]
    public void The_attack_mode_sets_down_ten_of_a_kind_and_home_brings_the_city_back()
    {
        using var game = Play.From(Saves.NewPlayer);
        OpenStore();
        Node.With<AttackOverlayWindowScript>().In(UIManager.Instance.WindowsContainer);
        game.Tap("EditorNextEnemy").Wait(3).TapBuilding(Named("TownCenter")[0]);
        // Tapping an enemy building must not select it, and the player's own castle must be gone
        // while the enemy city is shown.
        Assert.Null(City.selectedItem);
        Assert.Null(City.GetBuildingOfType(BuildingsTypes.CASTLE));

        game.TapGround().ShouldShow("9").Tap("ArcherThumb");
        for (var tap = 0; tap < 11; tap++)
            game.TapGround();
        Assert.Equal((1, 10), (Named("SwordMan").Count, Named("Archer").Count));

        game.Tap("EditorHome").Wait(1).TapBuilding(BuildingsTypes.CASTLE).ShouldShow("RingUpgrade");
        Assert.Empty(Named("TownCenter"));
        // Equal counts show that no node of the enemy city or its troops stays behind in the
        // container once its item is gone.
        Assert.Equal(City.GetItemInstances().Count, City.ItemsContainer.ChildCount);
    }

    /// <summary>
    /// The first leg ends at exactly (-882, -603, 0) and the second passes x = -1800. By then the
    /// second train must have left its origin. Five seconds later the first is back at zero, and
    /// moving left again proves that the cycle repeats.
    /// </summary>
    [Scenario]
    public void The_first_train_runs_its_two_legs_and_starts_again()
    {
        using var game = Play.Blank();
        var (first, second) = (new Node("First", Stage.Root), new Node("Second", Stage.Root));
        new Node("Trains", Stage.Root).Add(new TrainAnimations { train1 = first, train2 = second });

        game.WaitUntil(() => first.LocalPosition == new Vector3(-882, -603, 0), seconds: 40);
        game.WaitUntil(() => first.LocalPosition.X < -1800, seconds: 30);
        Assert.NotEqual(Vector3.Zero, second.LocalPosition);
        game.Wait(5);
        Assert.Equal(Vector3.Zero, first.LocalPosition);
        game.WaitUntil(() => first.LocalPosition.X < -100, seconds: 20);
    }

    /// <summary>
    /// Emptying the tile twice must still leave one that answers a tap. The id 77 is checked at the
    /// end to show that the build list was opened for this very tile.
    /// </summary>
    [Scenario]
    public void An_empty_tile_opens_the_build_list()
    {
        using var game = Play.From(Saves.NewPlayer);
        var tile = Node.With<UICityTile>().Do(plot => plot.tileId = 77);
        tile.SetAnimator(GameManager.buildingTiles[0]);
        tile.SetTileEmpty();
        tile.SetTileEmpty();

        game.Show(tile.Node).Tap("TileBase_6x6").Wait(1).ShouldShow("FarmBuildingName");
        Assert.Equal(77, GameManager.activeTileId);
    }

    /// <summary>Reads the file afresh.</summary>
    private static DataBaseManager OpenStore() => new Node("Store", Stage.Root).Add<DataBaseManager>();

    /// <summary>
    /// Gives no position, so AddItem's own defaults decide where the item goes. The `!` assumes
    /// that it was added.
    /// </summary>
    private static BaseItemScript Place(SubCategory kind) =>
        City.AddItem(EditorItems.IdOf(kind), immediate: true, ownedItem: true, force: true)!;

    /// <summary>
    /// Builds a new list on every call, so a result kept from before a change does not follow the
    /// city.
    /// </summary>
    private static List<BaseItemScript> Named(string name) =>
        [.. City.GetItemInstances().Values.Where(item => item.itemData.name == name)];
}
