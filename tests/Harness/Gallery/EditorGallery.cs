/*
 * Pictures the windows of the city editor: its shop, barracks training and attack view. Each
 * method hides the usual HUD first and then opens the editor's windows through the managers.
 */
using static tovo.City.ShopWindowScript;

namespace Zund.Harness;

internal static class EditorGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Shop(Play game)
    {
        HideHud();
        var shop = UIManager.Instance.ShowWindow<ShopWindowScript>();
        game.Picture();
        foreach (var category in Enum.GetValues<Category>())
        {
            shop.OnClickCategory(category);
            game.Picture($"{category}");
        }
    }

    [Gallery(Saves.NewPlayer)]
    public static void Barracks(Play game)
    {
        HideHud();
        var barracks = CityManager.instance.AddItem(EditorItems.IdOf(SubCategory.BARRACK), true, true, true)!;
        game.TapBuilding(barracks).Wait(1).Picture("Options");
        // The queue is filled before its window opens, and the repeated id shows how two of a kind
        // appear beside a single other.
        foreach (var id in (int[])[EditorItems.SwordMan, EditorItems.SwordMan, EditorItems.Archer])
            barracks.Training.AddToTrainingQueue(id);
        UIManager.Instance.ShowWindow<TrainTroopsWindowScript>();
        game.Wait(1).Picture("Queue");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Attack(Play game)
    {
        HideHud();
        // The store is added to the stage before the attack overlay, so it is there when the
        // overlay starts.
        new Node("Store", Stage.Root).Add<DataBaseManager>();
        Node.With<AttackOverlayWindowScript>().In(UIManager.Instance.WindowsContainer);
        game.Tap("EditorNextEnemy").Wait(3).TapGround().Tap("ArcherThumb").TapGround();
        game.LookAt(new Vector3(14, 0, 14), zoom: 22).Picture();
    }

    /// <summary>The editor has buttons of its own in its place.</summary>
    private static void HideHud()
    {
        // Opacity only makes the overlay unseen; its node stays in place for code that reaches it
        // through Instance.
        WindowGameOverlay.Instance.Opacity(0);
        UIManager.Instance.HideChatPreview();
    }
}
