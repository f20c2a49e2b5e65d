/*
 * Goes through the names in ItemsHandler.AvailableBoosts and adds a row for those that pass the
 * test in AddRows, which BoostMenu calls at a redraw while the battle royale is being played.
 */
namespace tovo.Boosts;

/// <summary>The battle royale's boosts: those that run, and those the player has an item for.</summary>
public sealed class UIArenaBoostMenu() : BoostMenu(GameType.BattleRoyale)
{
    protected override Node Build() =>
        Layout(
            Theme.Button("ArenaItems", () => UIWindow.Show(GameManager.Instance.uiWindows.battleRoyaleItems), Tone.Blue)
        );

    protected override void AddRows()
    {
        var items = Game.Instance.Items;
        // Either lookup may give null, which counts as no items.
        List<ItemBoost> arenaBoosts =
        [
            .. items.GetArenaBoostersOfType(ItemsHandler.ItemCategory.War) ?? [],
            .. items.GetArenaBoostersOfType(ItemsHandler.ItemCategory.Special) ?? [],
        ];
        foreach (var name in ItemsHandler.AvailableBoosts.Values)
        {
            // An entry with no time left counts as not running, so its boost is then listed only
            // if there is an item for it.
            var running = Game.Instance.ArenaActiveBoosts.Find(boost =>
                boost.BoosterName == name && boost.TimeLeft > 0
            );
            if (running != null || arenaBoosts.Exists(item => item.BoostName == name))
                AddBoost(name, running);
        }
    }
}
