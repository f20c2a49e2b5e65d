namespace Zund.Harness;

public static class HudGallery
{
    [Gallery(Saves.Midgame)]
    public static void Screens(Play game)
    {
        game.Wait(TimeSpan.FromSeconds(3)).Picture();
        game.Push("onRefreshTrainTimer", """{"time_left":2400,"real_time":3600,"type":1,"tier":1,"amount":120}""");
        game.Push("onRefreshResearchTimer", """{"time_left":94000,"real_time":160000,"type":3,"level":4}""");
        var castle = JsonNode.Parse("""{"time_left":200,"real_time":1500,"type_id":8,"level":12}""");
        GameManager.Instance.SetUpgradeTimer(new UpgradeBuildingTimer(castle, 1));
        GameManager.MarkItemAsRecent(11, 3);
        Game.Instance.UnreadReports = 2;
        game.Wait(TimeSpan.FromSeconds(2)).Tap("Queue Button").Wait(TimeSpan.FromSeconds(1)).Picture("Queue");
        game.Tap("MoreButton").Picture("More").Escape();
        game.Tap("Switch View").Wait(TimeSpan.FromSeconds(2)).Picture("Kingdom");
    }
}
