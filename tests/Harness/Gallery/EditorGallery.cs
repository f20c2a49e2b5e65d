namespace Zund.Harness;

internal static class EditorGallery
{
    [Gallery(Saves.Midgame)]
    public static void Windows(Play game)
    {
        var ui = UIManager.Instance;
        game.TapBuilding(BuildingsTypes.BARRACKS)
            .Building(BuildingsTypes.BARRACKS)
            .Training.trainingQueue.AddRange([200, 200, 201, 200]);
        ui.ShowWindow<TrainTroopsWindowScript>();
        game.Picture("Queue").Tap("Close").TapGround();

        ui.ShowWindow<ItemOptionsWindowScript>();
        ui.ShowWindow<AttackOverlayWindowScript>();
        game.Wait(1).Picture("Bars");
        ui.CloseAllWindows();

        var shop = ui.ShowWindow<ShopWindowScript>();
        foreach (var category in Enum.GetValues<ShopWindowScript.Category>())
        {
            shop.OnClickCategory(category);
            game.Picture($"{category}");
        }
    }
}
