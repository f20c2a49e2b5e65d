/*
 * Holds the player's bonuses and two lists of boosts, the arena's apart, where adding a boost
 * first removes its namesake.
 */
namespace tovo.Core;

public partial class Game
{
    public Bonuses Bonuses { get; } = new();
    public List<Booster> ActiveBoosts { get; set; } = [];
    public List<Booster> ArenaActiveBoosts { get; set; } = [];

    public void AddActiveBoost(Booster booster) => booster.ReplaceIn(ActiveBoosts);

    public void AddArenaActiveBoost(Booster booster) => booster.ReplaceIn(ArenaActiveBoosts);

    /// <summary>
    /// Permanent boosts stay, since their TimeLeft is -1 and Expired tests for 0.
    /// </summary>
    public void RemoveExpiredBoosts() => ActiveBoosts.RemoveAll(boost => boost.Expired);

    public void RemovePeaceShield() => ActiveBoosts.RemoveAll(boost => boost.IsPeaceShield);

    private void ResetBoosts()
    {
        ActiveBoosts = [];
        ArenaActiveBoosts = [];
        Bonuses.ResetBonuses();
        Bonuses.ResetAllianceBonuses();
    }
}
