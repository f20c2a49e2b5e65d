/*
 * Gives the achievement and leaderboard ids a second set of names, in which each constant is an
 * alias of one in GooglePlayServicesManager. The ids themselves are written there alone, so a
 * changed id needs no edit here. The two names of a pair can speak of different goals, so go by
 * the right-hand side.
 */
using static tovo.Accounts.GooglePlayServicesManager;

namespace tovo.Accounts;

/// <summary>The ids of <see cref="GooglePlayServicesManager"/> under the names that the service's console gives them.</summary>
public static class ZundGPGS
{
    public const string achievement_upgrade_the_hq = Achievements.BiggerCastle;
    public const string achievement_join_alliance = Achievements.JoinAlliance;
    /// <summary>
    /// Two constants speak of training: this one stands for TrainYourTroops, and the one for 10k
    /// stands for RaiseYourArmy.
    /// </summary>
    public const string achievement_train_20_rifle_sharpshooters = Achievements.TrainYourTroops;
    public const string achievement_university = Achievements.Researches;
    public const string achievement_research_ordnance_bl_60pounder = Achievements.ResearchNewTroops;
    public const string achievement_research_scouting_ix = Achievements.ImproveScoutingLevel;
    public const string achievement_hq_level_19 = Achievements.UpgradeCastle;
    public const string achievement_train_10k_renault_f17 = Achievements.RaiseYourArmy;
    public const string achievement_increase_your_power = Achievements.IncreaseYourPower;
    public const string achievement_commander_level = Achievements.ExperiencedHero;
    public const string leaderboard_troops_killed = Leaderboards.TotalTroopsKilled;
    public const string leaderboard_mercenaries_destroyed = Leaderboards.TotalMonstersKilled;
}
