/*
 * Checks that the editor's layout survives being read by a second store, and that the training
 * window edits the queue it shows. Both scenarios run a game from a save, since the castle,
 * barracks and windows come from it.
 */
namespace Zund.Client.Tests.City;

public class EditorStoreTests
{
    [Scenario]
    public void TheLayoutStartsFromItsDefaultAndIsReadBack()
    {
        using var game = Play.From(Saves.NewPlayer);
        var castle = game.Building(BuildingsTypes.CASTLE);
        var store = new Node("Store", Stage.Root).Add<DataBaseManager>();
        Assert.Equal([2496, 7666], store.GetScene().items.Select(item => item.itemId));
        // Writes the castle's position through one store; the second one, opened below, can know
        // it only from what was saved.
        store.UpdateItemData(castle);

        var stored = new Node("Reopened", Stage.Root).Add<DataBaseManager>().GetScene().GetItem(castle.instanceId)!;
        Assert.Equal((castle.GetPositionX(), castle.GetPositionZ()), (stored.posX, stored.posZ));
    }

    [Scenario]
    public void TheQueueShowsRunsAndRemovesFromTheEndOfOne()
    {
        using var game = Play.From(Saves.Midgame);
        var queue = game.TapBuilding(BuildingsTypes.BARRACKS).Building(BuildingsTypes.BARRACKS).Training.trainingQueue;
        // Filled directly, so the window must group the live list into runs itself. Its minus
        // button then shortens this same list from four figures to three.
        queue.AddRange([200, 200, 201, 200]);
        UIManager.Instance.ShowWindow<TrainTroopsWindowScript>();
        Assert.Equal(["2x", "1x", "1x"], game.Frames().Texts.Where(text => text is [_, 'x']));
        game.Tap("icon_minus", beside: "2x");
        Assert.Equal([200, 201, 200], queue);
    }
}
