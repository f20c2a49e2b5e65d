/*
 * Listens for finished training, building and research, and for gathering and battles, and hands
 * each to Score as a deed's name with an amount or level. Score then looks for running events that
 * reward it. Gathering, hunting and fighting go to FairArea as well, whether or not an event is
 * running.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Troops;

namespace Zund.LocalServer.Events;

/// <summary>Turns what players do into points of the events and tokens of the fair. The arena scores its own deeds.</summary>
public sealed class ScoringArea : Area
{
    public override void Register(Registry on)
    {
        on.Event<TroopsTrained>((player, batch) => player.Score("trainTier", batch.Amount, batch.Troop.Tier));
        on.Event<BuildingFinished>(
            (player, built) => player.Score("buildingPower", Gain(BuildingTable.Of(built.Type).PowerAt, built.Level))
        );
        on.Event<ResearchFinished>(
            (player, study) => player.Score("researchPower", ResearchTable.Step(study.Type, study.Level).Power)
        );
        on.Event<FieldGathered>(Gathered);
        on.Event<BattleFought>(Fought);
        on.Event<MonsterDefeated>((player, kill) => Hunted(player, "defeatMonsterLvl", "defeatMonsters", kill.Level));
        on.Event<FortDefeated>((player, fort) => Hunted(player, "rallyMonsterLvl", "rallyMonsters", fort.Level));
    }

    /// <summary>
    /// The table gives total power, so a finished level is worth the difference: totals of 100 at
    /// level 2 and 160 at level 3 give 60.
    /// </summary>
    private static long Gain(Func<int, long> totalAt, int level) => totalAt(level) - totalAt(level - 1);

    private static void Gathered(Player player, FieldGathered harvest)
    {
        var field = harvest.Field;
        if (field.Tile.KingdomId == Kingdom.Arena.Id)
            return;
        // The name is built from the ResourceType member's own name, so renaming a member would
        // change the deed that the rules are matched against.
        player.Score(field.Type == Site.GoldField ? "gatherGold" : $"gather{(ResourceType)field.Type}", harvest.Amount);
        FairArea.Haul(player, "gatherResources", harvest.Amount);
    }

    private static void Hunted(Player player, string deed, string source, int level)
    {
        player.Score(deed, level: level);
        FairArea.Hunt(player, source, level);
    }

    private static void Fought(Player player, BattleFought battle)
    {
        // Monsters and forts score through Hunted when defeated, so their battles are left out
        // here.
        if (
            battle.Place.KingdomId == Kingdom.Arena.Id
            || battle.Result.Target is BattleTarget.Monster or BattleTarget.Fort
        )
            return;
        var foes = battle.IsAttacker ? battle.Result.Defender : battle.Result.Attacker;
        // The head of the other side stands for all of it. Without members or a summary there is
        // no foe to compare, and the deed counts as plain killTroops.
        var foe = foes.Members.Count > 0 ? player.World.FindSummary(foes.Head.Fighter.PlayerId) : null;
        var isOutlander = foe is not null && foe.Homeland() != Allegiance.Of(player).Kingdom;
        var felled = battle.Own.Killed + battle.Own.Injured;
        player.Score(isOutlander ? "killOutlanders" : "killTroops", felled);
        FairArea.Haul(player, "killTroops", felled);
    }
}
