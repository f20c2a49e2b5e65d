/*
 * Compares most of what the player has at home: gold, power, boosts, VIP, resources, items,
 * buildings, research, troops and wounded, along with five work timers. Each side writes its own
 * state under shared keys, and types are turned into numbers or names so that the texts agree. The
 * base class treats a missing key as "0", which lets the server leave out what the player does not
 * own.
 */
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class CityLedger : Ledger
{
    /// <summary>
    /// Read anew on each access, since the client may replace a timer or clear it to null, which
    /// then counts as no time left.
    /// </summary>
    public override IEnumerable<(string Kind, QueueTimer? Timer)> Timers =>
        [
            ("upgrade", Client.BuildingTimers[1]),
            ("upgrade2", Client.BuildingTimers[2]),
            ("research", Client.ResearchTimer),
            ("train", Client.TrainTimer),
            ("healTroops", Client.HealTimer),
        ];

    public override Entries OfClient()
    {
        Entries entries = new() { ["gold"] = $"{Client.GoldAmount}", ["power"] = $"{Client.User.Power}" };
        // Boosts that have run out may still be in the client's list, so the expiry is checked as
        // well as the name.
        foreach (var kind in BoostKind.All)
            entries[kind.Category] =
                $"{Client.ActiveBoosts.Exists(boost => boost.BoosterName == kind.Category && !boost.Expired)}";
        // The server always writes the three values, so a client without VIP state says "none" and
        // is reported.
        entries["VIP"] = Client.VipState.Value is { } vip ? $"{(vip.Level, vip.Points, vip.IsActive)}" : "none";
        foreach (var type in Enum.GetValues<ResourceType>())
            entries[$"{type}"] = $"{Client.getResource((int)type).Amount}";
        // Goes through the whole catalogue, so items the player lacks are written as "0" and match
        // the server's missing entries.
        foreach (var item in Client.Items.Catalogue)
            entries[$"item {item.Id}"] = $"{Client.Items.GetItemsNoOwned(item.Id)}";
        foreach (var (tile, building) in GameManager.buildingTiles)
            entries[$"building {tile}"] = Describe(building.Type, building.Level);
        // Checks the buildings a second time, from the game's own data instead of the tiles above,
        // so that one of the two going stale is noticed. Bare plots, level 0 and decorations are
        // skipped, as on the server.
        foreach (var building in Enumerable.Range(0, Game.MaxTiles).Select(Client.GetBuilding))
            if (building is { Level: > 0, IsDecoration: false })
                entries[$"finished building {building.Tile}"] = Describe(building.Type, building.Level);
        // The position in the list serves as the research type, so it has to agree with the
        // server's enum number.
        foreach (var (type, research) in Client.Researches.Index())
            entries[$"research {type}"] = $"{research.CurrentLevel}";
        foreach (var group in Client.UserTroopsData.troops)
            entries[$"troops {group.tier}/{group.type}"] = $"{group.count}";
        // The wounded are first put in the same grouped form as the troops, to give keys of tier
        // and type.
        foreach (var group in TroopsData.Create(Client.UserInjuredTroops).troops)
            entries[$"wounded {group.tier}/{group.type}"] = $"{group.count}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = new() { ["gold"] = $"{player.Wallet.Gold}", ["power"] = $"{player.Power}" };
        var vip = player.Get<Zund.LocalServer.Store.Vip>();
        // Tuples print their values in order, so these three must stay in the order the client
        // uses.
        entries["VIP"] = $"{(vip.Level, vip.Points, vip.ExpireAt != null)}";
        foreach (var kind in BoostKind.All)
            entries[kind.Category] = $"{player.HasBoost(kind)}";
        foreach (var (type, amount) in player.Wallet.Stock)
            entries[$"{type}"] = $"{amount}";
        foreach (var (id, count) in player.Get<Inventory>().Counts)
            entries[$"item {id}"] = $"{count}";
        // A building at level 0 on tile 12 gives only "building 12"; from level 1 it also gives
        // "finished building 12", unless it is a decoration.
        foreach (var (tile, (type, level, _, _)) in player.Get<Town>().Buildings)
        {
            entries[$"building {tile}"] = Describe((int)type, level);
            if (level > 0 && !BuildingsTypes.IsDecoration((int)type))
                entries[$"finished building {tile}"] = Describe((int)type, level);
        }
        foreach (var (type, level) in player.Get<Town>().Researches)
            entries[$"research {(int)type}"] = $"{level}";
        foreach (var (troop, amount) in player.Get<Army>().Home.Groups)
            entries[$"troops {troop.Tier}/{(int)troop.Type}"] = $"{amount}";
        foreach (var (troop, amount) in player.Get<Army>().Wounded.Groups)
            entries[$"wounded {troop.Tier}/{(int)troop.Type}"] = $"{amount}";
        return entries;
    }

    /// <summary>
    /// Both sides pass a number, which is cast to one enum here, so that the names cannot differ.
    /// </summary>
    private static string Describe(int type, int level) => $"{(BuildingType)type} level {level}";
}
