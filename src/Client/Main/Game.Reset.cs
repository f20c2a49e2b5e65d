/*
 * Sets up a game once in the constructor, then clears its per-player state in ResetGameData, which
 * GameManager.ResetData runs before each log-in.
 */
namespace tovo.Core;

public partial class Game
{
    protected Game()
    {
        ResetResearches();
        InitUpgradeTimers();
        UserTroops.Subscribe(UserTroopsData.UpdateFromJson);
    }

    /// <summary>Drops what belongs to one log-in.</summary>
    public void ResetGameData()
    {
        // Null until a log-in brings a user, so code running in between must check first.
        User = null!;
        TotalTroopsKilled = TotalMonstersKilled = 0;
        ResetCity();
        ResetConstruction();
        ResetTroops();

        ResetBoosts();

        ResetHeroes();
        ResetAlliance();
        ResetMail();
        ResetEvents();

        ResetMarches();
        ResetMap();
        ResetQuests();
        ResetStore();
        ResetAccounts();
        ResetBookmarks();
    }
}
