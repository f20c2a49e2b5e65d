/*
 * A table of named events that disturb a running game while some screen is open. Each entry pairs
 * a name with an action on a Play. On adapts the changes that need only the player and passes them
 * to the server's With, while the other entries move the clock or act through other lords. Nothing
 * is kept here between calls, so entries can run in whatever order, though they feed each other:
 * the goods that arrive are what spending and emptying the bags take away.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Quests;
using Zund.LocalServer.Store;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>What goes on in the kingdom while a screen is open. The server may refuse any of it.</summary>
public static class Happenings
{
    /// <summary>
    /// One item id for each category, leaving out arena items. DistinctBy keeps the first item it
    /// meets of a category, so a delivery touches each kind of goods without filling the bags with
    /// the whole catalogue.
    /// </summary>
    private static readonly List<int> Goods =
    [
        .. ItemCatalogue.All.Where(item => !item.ArenaItem).DistinctBy(item => item.Category).Select(item => item.Id),
    ];
    /// <summary>
    /// The timer kinds that EndWork hurries, in the server's words. The first five are the ones
    /// that CityLedger compares with the client's timers, so ending them tests both sides of that
    /// comparison.
    /// </summary>
    private static readonly string[] Works = ["upgrade", "upgrade2", "research", "train", "healTroops", "march"];

    /// <summary>
    /// The actions run only when Happen is called, so each works on the game as it is then, not as
    /// it was when the table was built.
    /// </summary>
    public static IReadOnlyList<(string Name, Action<Play> Happen)> All { get; } =
    [
        ("goods arrive", On(ReceiveGoods)),
        ("all is spent", On(SpendAll)),
        ("the bags are emptied", On(UseUpItems)),
        ("troops come home and others are wounded", On(ReceiveTroops)),
        ("troops fall", On(LoseTroops)),
        ("boosts begin", On(BeginBoosts)),
        ("VIP begins", On(player => Vip.Activate(player, TimeSpan.FromMinutes(1)))),
        ("two minutes pass", game => game.Jump(TimeSpan.FromMinutes(2))),
        ("work ends", On(EndWork)),
        ("something is learned", On(Learn)),
        ("the rank changes", On(ChangeRank)),
        ("a deed is done", On(player => player.Raise(new Feat("visitVillage")))),
        // More than grows back before the screens have been compared.
        ("stamina is spent", On(player => player.SpendStamina(50))),
        ("the lord learns", On(player => player.GrantXp(900))),
        ("the alliance prospers", On(EnrichAlliance)),
        ("an ally leaves", game => game.Lord("Corwin").With(lord => lord.Leave())),
        ("an ally returns", Return),
        ("a letter comes", game => game.MailFrom("Brenna", "Harvest", "Our barns are full.")),
        ("an ally asks for help", game => game.Lord("Brenna").Does("askForHelp")),
        ("an ally sends troops", game => game.Lord("Corwin").Does("reinforce")),
        ("a rival attacks", game => game.Lord("Aldric").Attacks()),
        ("a rival calls a rally", game => game.Lord("Morgause").Rallies()),
        ("the alliance is left", On(player => player.Leave())),
        ("an alliance is joined", Join),
    ];

    /// <summary>
    /// Turns a change to the player into an action on the whole game, so that plain player methods
    /// fit the table. The change runs inside the server's With, which supplies the player.
    /// </summary>
    private static Action<Play> On(Action<Player> change) => game => game.Server.With(change);

    private static void ReceiveGoods(Player player)
    {
        foreach (var item in Goods)
            player.Get<Inventory>().Give(item, 3);
        foreach (var resource in Enum.GetValues<ResourceType>())
            player.Wallet.Add(resource, 2_000_000);
        player.Wallet.AddGold(9000);
    }

    private static void SpendAll(Player player)
    {
        // The list is copied first, so the loop does not walk over the stock while Spend is
        // changing it.
        foreach (var (resource, amount) in player.Wallet.Stock.ToList())
            player.Wallet.Spend(resource, amount);
        // Gold is not covered by the loop over the stock and has to be spent by its own call, here
        // the whole balance.
        player.Wallet.SpendGold(player.Wallet.Gold);
    }

    private static void UseUpItems(Player player)
    {
        // Copied for the same reason as the stock in SpendAll: spending changes the counts that
        // are being walked through.
        foreach (var (item, amount) in player.Get<Inventory>().Counts.ToList())
            player.Get<Inventory>().Spend(item, amount);
    }

    /// <summary>
    /// Changes the troops at home and the wounded in one step, with different troop types, so a
    /// screen that refreshes only one of the two shows up in CityLedger.
    /// </summary>
    private static void ReceiveTroops(Player player)
    {
        player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Ranged), 100);
        player.Get<Army>().Wounded.Add(TroopTable.Of(1, TroopType.Infantry), 30);
    }

    private static void LoseTroops(Player player)
    {
        // Takes half of each group, rounded down: 101 troops lose 50 and keep 51. A group of one
        // loses 1 / 2 = 0, so this alone does not wipe out a group.
        foreach (var (troop, amount) in player.Get<Army>().Home.Groups.ToList())
            player.Get<Army>().Home.Add(troop, -(amount / 2));
    }

    private static void BeginBoosts(Player player)
    {
        // Picks boosts by the word "Speed" in their key, with that exact capital. They last one
        // minute, less than the two minutes that another entry lets pass, so that entry can
        // outlast them.
        foreach (var boost in BoostKind.All.Where(boost => boost.Key.Contains("Speed")))
            player.GrantBoost(boost, TimeSpan.FromMinutes(1), 300);
    }

    private static void ChangeRank(Player player)
    {
        // Moves the rank round in a circle from 1 to OfficerRank: the remainder is at most
        // OfficerRank - 1, and OfficerRank itself leaves 0 and so becomes 1. The "is var" pattern
        // always matches and only names the membership; IsMember is the real condition.
        if (player.Get<Membership>() is var membership && membership.IsMember())
            player.SetRank(membership.Rank % Membership.OfficerRank + 1);
    }

    private static void EndWork(Player player)
    {
        // One kind of work may have several timers, so each is hurried by its own id.
        foreach (var work in Works)
        foreach (var timer in player.Timers.All(work))
            player.Timers.SpeedUp(work, TimeSpan.FromDays(9), timer.Id);
    }

    private static void Learn(Player player)
    {
        var researches = ResearchTable.Instance.Types.ToList();
        var (type, rules) = researches[player.World.Random.Next(researches.Count)];
        var town = player.Get<Town>();
        // Sets the level directly, without starting a research timer. Min keeps it within the
        // table: with 5 levels, 4 becomes 5 and 5 stays 5.
        town.Researches[type] = Math.Min(rules.Levels, town.LevelOf(type) + 1);
    }

    /// <summary>
    /// Fills the warehouse, then completes a level of the first open research, but only if none is
    /// running. FirstOrDefault gives 0 when no research is open, and the "&gt; 0" pattern turns
    /// that into doing nothing.
    /// </summary>
    private static void EnrichAlliance(Player player)
    {
        if (player.PeekAlliance() is not { } alliance)
            return;
        var (warehouse, studies) = (player.World.Change<Warehouse>(alliance), player.World.Change<Studies>(alliance));
        // Food and loyalty both go into the single warehouse figure of AllianceTreasuryLedger,
        // which adds loyalty to the sum of the stock.
        warehouse.Add(ResourceType.Food, 700);
        warehouse.Loyalty += 50;
        // The one that runs ends by its timer.
        if (
            player.World.Timers.Find(AllianceResearchArea.Timer, alliance.Id) is null
            && AllianceResearchTable.Instance.Researches.Keys.FirstOrDefault(studies.IsOpen) is > 0 and var study
        )
            studies.CompleteLevel(study);
    }

    private static void Return(Play game)
    {
        // Only the id is taken outside With; the alliance is looked up inside it, in the world of
        // the lord who joins.
        var ally = game.Lord("Brenna").Id;
        game.Lord("Corwin").With(lord => lord.Join(lord.World.GetPlayer(ally).OwnAlliance()));
    }

    /// <summary>
    /// Leads to the same alliance as Return does, Brenna's, so the player and Corwin can end up as
    /// fellow members.
    /// </summary>
    private static void Join(Play game)
    {
        var ally = game.Lord("Brenna").Id;
        game.Server.With(player => player.Join(player.World.GetPlayer(ally).OwnAlliance()));
    }
}
