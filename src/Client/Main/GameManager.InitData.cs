namespace tovo.Core;

public partial class GameManager
{
    /// <summary>
    /// Loads the player's whole state, after the configuration and the user of the same log-in. The order matters: a
    /// step may rely on what those above it left.
    /// </summary>
    public void LoadInitData(JsonNode data)
    {
        LoadLandmarks(data);
        LoadDevice(data);

        if (data.GetValue("player") is not { } player)
            return;

        LoadAccount(player);
        LoadTutorial(player);
        LoadStore(player);
        LoadVip(player);

        LoadProfile(player);
        LoadSkinAndBuilders(player);

        LoadBoosts(player);
        LoadItems(player);

        LoadArena(player);
        LoadEvents(player);
        LoadHeroes(player);
        LoadAlliance(player);
        LoadBlockedUsers(player);

        LoadCity(player);
        LoadTroops(player);

        LoadQuests(player);
        LoadMarches(player);
        LoadMonsters(player);
        LoadBookmarkCapacity(player);

        LoadConstruction(player);
    }

    /// <summary>Loads the second, smaller message of a log-in, for which loading does not wait.</summary>
    public void LoadPostInitData(JsonNode data)
    {
        LoadBookmarks(data);
        LoadBlackMarket(data.GetValue("blackMarket"));
    }
}
