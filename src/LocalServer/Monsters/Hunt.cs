/*
 * Carries a player's march against a monster from setting out to the report. Begin takes the
 * stamina, Arrive starts the battle against troops worked out from the monster's level, and
 * Conclude handles the outcome. On a victory the monster is removed, Reward draws and gives the
 * loot and XP, and the kill is counted and raised as MonsterDefeated. The report is filed after a
 * defeat too, only without the reward.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Monsters;

/// <summary>Attacks a monster. One that is not beaten is whole again for the next attack.</summary>
public sealed class Hunt : Errand
{
    private const int LevelsForAnotherSpoil = 2;

    private static MonsterTable Table => MonsterTable.Instance;

    /// <summary>
    /// Paid on setting out, before the outcome is known, so a defeat costs as much as a victory.
    /// </summary>
    public override void Begin(Expedition expedition) => expedition.PayStamina(Table.Stamina);

    public override void Arrive(Expedition expedition)
    {
        var monster = expedition.Site!;
        Fighting.Begin(expedition, BattleTarget.Monster, monster.Tile.Id, [], new(0, Table.TroopsOf(monster.Level)));
    }

    public override void Conclude(Aftermath aftermath)
    {
        var (hunter, monster) = (aftermath.Attackers[0].Owner, aftermath.Fight.Site);
        var report = Describe(aftermath);
        if (aftermath.IsVictory)
        {
            aftermath.RemoveTarget();
            report.Merge(Reward(aftermath, hunter, monster.Level));
            hunter.Profile.MonstersKilled++;
            hunter.Raise(new MonsterDefeated(monster.Level));
        }
        hunter.FileReport("monsterAttack", report);
        base.Conclude(aftermath);
    }

    /// <summary>
    /// The slightly wounded count within troopsLost and again in their own field, so the two must
    /// not be added together.
    /// </summary>
    private static JsonObject Describe(Aftermath aftermath)
    {
        var (own, monster) = (aftermath.Result.Attacker.Head, aftermath.Fight.Site);
        return new JsonObject().Merge(
            new
            {
                result = aftermath.IsVictory ? "victory" : "defeat",
                monster = new { monster.Level },
                specialEvent = aftermath.World.CurrentSeason(),
                location = monster.Tile,
                powerLost = own.Lost.Power,
                troopSent = own.Fighter.Troops.Total,
                troopsLost = own.Lost.Total + own.SlightlyWounded.Total,
                troopsKilled = own.Dead.Total,
                troopsSlightlyWounded = own.SlightlyWounded.Total,
                troopsRemaining = own.Survivors.Total,
            }
        );
    }

    private static object Reward(Aftermath aftermath, Player hunter, int level)
    {
        // Add returns true only if the level was not in the set yet, so one call both records the
        // kill and tells whether it is the first. It has to come before HighestLevel is read for
        // the push below.
        var isFirstKill = hunter.Get<HuntingRecord>().LevelsBeaten.Add(level);
        var items = DrawLoot(aftermath.World.Random, level, isFirstKill);
        items.ForEach(id => hunter.Get<Inventory>().Give(id));
        var xp = Fighters.Reward(hunter, aftermath.Result.Attacker.Head.Fighter.Leader, Table.Xp.At(level));
        hunter.Push("onRefreshKilledMonster", new { level = hunter.Get<HuntingRecord>().HighestLevel });
        return new
        {
            isFirstKill,
            loot = new { items = items.Select(id => new { id }), xp = xp + aftermath.XpEarned[hunter.Id] },
        };
    }

    /// <summary>The first kill of a level has two throws for each drop.</summary>
    private static List<int> DrawLoot(Random random, int level, bool isFirstKill)
    {
        // The division is between integers: in a band from level 5, levels 5 and 6 give 2 spoils,
        // 7 and 8 give 3. GetItems may pick the same id twice and throws on an empty Spoils. A
        // drop with a chance of 0.2 comes with 0.36 on a first kill, since either throw is enough.
        var band = Table.BandOf(level);
        return
        [
            .. random.GetItems(band.Spoils, 2 + (level - band.From) / LevelsForAnotherSpoil).Order(),
            .. from drop in band.Drops
            where random.NextDouble() < drop.Value || (isFirstKill && random.NextDouble() < drop.Value)
            select drop.Key,
        ];
    }
}
