namespace Zund.Harness;

public static class HudGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void NewPlayer(Play game) =>
        game.Wait(3).Picture().UnfoldOffers().Picture("Offers").Tap("HudBuild").Wait(1).Picture("Building");

    [Gallery(Saves.Maxed)]
    public static void Maxed(Play game)
    {
        GameManager.Instance.uiComponents.helpAllButton.SetActive(true);
        GameManager.Instance.uiComponents.marchMenuButton.SetActive(true);
        game.Lord("Aldric").Attacks();
        UIManager.Instance.GameFooter.commandersButton.SetActive(true);
        game.Push("onRefreshHealTroopsTimer", """{"time_left":900,"real_time":3600,"amount":2500}""");
        GameManager.Instance.SetMarchTimer(
            new(JsonNode.Parse("""{"id":1,"time_left":80,"real_time":200,"xFinish":214,"yFinish":452}""")),
            1
        );
        game.Wait(3);
    }

    [Gallery(Saves.Midgame)]
    public static void Screens(Play game)
    {
        game.Wait(3).Picture();
        game.Tap("Fold Missions").Wait(1).Picture("Missions").Tap("Fold Missions");
        game.Push("onRefreshTrainTimer", """{"time_left":2400,"real_time":3600,"type":1,"tier":1,"amount":120}""");
        game.Push("onRefreshResearchTimer", """{"time_left":94000,"real_time":160000,"type":3,"level":4}""");
        var work = JsonNode.Parse("""{"time_left":200,"real_time":1500,"type_id":8,"level":12}""");
        GameManager.Instance.uiScripts.uiQueue.DisplayTimer(new UpgradeBuildingTimer(work, 1));
        GameManager.MarkItemAsRecent(11, 3);
        Game.Instance.UnreadReports = 2;
        game.Wait(2).Tap("Queue Button").Wait(1).Picture("Queue");
        game.Tap("MoreButton").Picture("More").Escape();
        game.Tap("Switch View").Wait(2).Picture("Kingdom");
    }

    [Gallery(Saves.Midgame)]
    public static void Parts(Play game)
    {
        var timer = UIQueueTimer.Embedded();
        timer.DisplayTimer(
            new TrainTroopsTimer(JsonNode.Parse("""{"time_left":900,"real_time":2000,"type":2,"amount":50}"""))
        );
        var page = Theme.Screen(
            Theme.Title(text: "Rows and rewards"),
            null,
            timer,
            Theme.Slate(
                Ui.Row(
                    Theme.Gap,
                    Reward(QuestReward.Food),
                    Reward(QuestReward.Power),
                    Reward(QuestReward.AlliancePoints)
                )
            ),
            Node.With<RewardItem>().Do(row => row.Setup(new ItemModel { Id = "103", Amount = 1200 })),
            Node.With<UIRowListing>().Do(row => row.Set("Wood gathered", "12,400", "wood_l")),
            LevelTable(),
            Node.With<UISwitchViewButton>().Align(Align.Center)
        );
        UIWindow.Show(page.In(GameManager.Instance.uiWindows.windowHolder));
        game.Wait(1).Picture();
        game.Tap("alliance_points").Wait(1).Picture("Tooltip");
        var question = Node.With<UIPopUp>().In(GameManager.Instance.uiComponents.uiModalHolder);
        question.mainText = "Leave the city in your steward's hands?";
        (question.submitText, question.cancelText) = ("Leave", "Stay");
        game.Escape().Wait(1).Picture("PopUp");
    }

    private static Node Reward(QuestReward kind) =>
        Node.With<UIMiniRewardsDisplay>().Do(display => display.Set(new(1500, kind)));

    private static Node LevelTable()
    {
        var table = new InformationView();
        table.SetupTableView(["Level", "Income", "Capacity", "Power"]);
        for (var level = 1; level <= 5; level++)
            table.AddRow(3, level, [$"{level * 180:N0}", $"{level * 4000:N0}", $"{level * level * 12}"]);
        table.SetupTableView("Bonuses");
        table.AddRow(1, "Construction Speed", "+12%");
        table.AddRow(2, "Troop Attack", "+4.5%");
        return table.parent;
    }
}
