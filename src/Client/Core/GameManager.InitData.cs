namespace tovo.Core;

public partial class GameManager
{
    /// <summary>
    /// Loads the player's whole state, after the configuration and the user of the same log-in. The order matters: a
    /// step may rely on what those above it left.
    /// </summary>
    public void LoadInitData(JsonNode data)
    {
        // TODO(world): "landmarks" and "device"

        if (data.GetValue("player") is not { } player)
            return;

        // TODO(world): the profile keys, arena, account, "createdAt", subscriptions, VIP, events

        LoadProfile(player);
        LoadSkinAndBuilders(player);

        LoadBoosts(player);
        LoadItems(player);

        // TODO(heroes): alliance gifts, embassy, hero, alliance research and points, blocked users, commanders

        LoadCity(player);
        LoadTroops(player);

        // TODO(world): daily bonus, quests, marches (the incoming ones need the watchtower), rallies, store widgets

        LoadConstruction(player);
    }

    /// <summary>Loads the second, smaller message of a log-in, for which loading does not wait.</summary>
    public void LoadPostInitData(JsonNode data)
    {
        // TODO(world): "bookmarks" and "blackMarket"
    }
}
