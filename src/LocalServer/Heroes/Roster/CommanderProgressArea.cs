/*
 * Handles the orders and items that recruit a commander and raise him. Most handlers find him by
 * the request's commanderId through Named, check his state against CommanderTable, and only then
 * spend or add. Level, rank and talents depend on each other: experience stops at the cap of the
 * rank, medals count only at that cap, and a promotion lifts the cap and may open a talent slot.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>Recruiting commanders, and raising their levels, ranks, talents and skills.</summary>
public sealed class CommanderProgressArea : Area
{
    private static CommanderTable Table => CommanderTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.commanderHandler.create", Recruit);
        on.Route("city.commanderHandler.upgradeTalent", UpgradeTalent);
        on.Route("city.commanderHandler.useHeroSkillPoints", SpendPoints);
        on.ItemEffect("resetCommanderSkills", use => SkillTree.Reset(Named(use.Player, use.Request).Skills, use));
        on.ItemEffect("commanderXp", Teach, several: true, useless: LordRules.BarToXp);
        on.ItemEffect("rankPoints", Decorate, several: true);
        on.ItemEffect("commanderUniversalTalentParts", Exchange, several: true);
    }

    private static Commanders.Commander Named(Player player, Fields order) =>
        player.Get<Commanders>().Find(order.Int("commanderId")) ?? throw Refuse(InvalidRequest);

    private static void Recruit(Request request)
    {
        var (player, id) = (request.Player, request.Int("commanderId"));
        // A commander starts with talent slot 1 alone, so only its parts can recruit him.
        Require(Table.Roster.ContainsKey(id) && request.Int("talent") == 1);
        Require(player.Get<Commanders>().Find(id) == null, "ServerAlreadyRecruited");
        player.Get<Inventory>().Spend(Table.Roster[id].PartOfSlot(1), Table.TalentParts[0]);
        player.Get<Commanders>().Recruited.Add(new() { Id = id });
    }

    private static void UpgradeTalent(Request request)
    {
        var (commander, slot) = (Named(request.Player, request), request.Int("talent"));
        // A slot has no entry until a promotion opens it.
        Require(commander.Talents.TryGetValue(slot, out var level), "RequirementsNotMet");
        Require(level < Table.TalentParts.Length, "ServerHighestLevel");
        // Index 0 is the price of recruiting, which gives level 1, so the present level is the
        // index of the next one's price: going from 2 to 3 costs TalentParts[2].
        request.Player.Get<Inventory>().Spend(Table.Roster[commander.Id].PartOfSlot(slot), Table.TalentParts[level]);
        commander.Talents[slot]++;
    }

    private static void SpendPoints(Request request)
    {
        var commander = Named(request.Player, request);
        SkillTree.Spend(commander.Skills, request, HeroTable.Instance.SkillPointsAt(commander.Level));
    }

    private static void Teach(ItemUse use)
    {
        var commander = Named(use.Player, use.Request);
        // Learn keeps what exceeds the cap until the promotion, but at the cap itself the item is
        // refused.
        Require(commander.Level < Table.LevelCap(commander.Rank), "ServerHighestLevel");
        commander.Learn(use.Total);
    }

    /// <summary>There is no order to promote: the medal that completes the points does it.</summary>
    private static void Decorate(ItemUse use)
    {
        var commander = Named(use.Player, use.Request);
        Require(use.Item.Rarity == Table.Roster[commander.Id].Rarity);
        Require(commander.Rank < Table.Ranks.Length, "ServerHighestLevel");
        Require(commander.Level == Table.LevelCap(commander.Rank), "RequirementsNotMet");
        // Ranks count from 1 and the array from 0, so the present rank is the index of the next
        // one's requirements.
        var missing = Table.Ranks[commander.Rank].PointsRequired - commander.RankPoints;
        // Only the last medal may overshoot. With 50 points missing and medals of 20, three pass,
        // since two give 40; four are refused, since three give 60. Promote then sets the points
        // to 0, and the excess is lost.
        Require(use.Total - use.Item.Amount < missing, "ServerTooManyMedals");
        commander.RankPoints += (int)use.Total;
        if (use.Total >= missing)
            commander.Promote();
    }

    private static void Exchange(ItemUse use)
    {
        var id = use.Request.Int("talentPartId");
        // The universal parts turn only into talent parts of their own rarity.
        Require(ItemCatalogue.Of("commanderTalentParts").Any(part => part.Id == id && part.Rarity == use.Item.Rarity));
        use.Player.Get<Inventory>().Give(id, use.Total);
    }
}
