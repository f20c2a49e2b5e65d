/*
 * Tells by BoosterName which custom booster this is. The names come from nameof on the members of
 * CustomBoosters, so renaming a member also changes the text that BoosterName has to equal.
 */
using static tovo.Boosts.Booster.CustomBoosters;

namespace tovo.Boosts;

// What nothing calls now.
public sealed partial class Booster
{
    public bool IsAntiscoutBooster => BoosterName == nameof(antiscoutBooster);
    public bool IsTroopAttackBooster => BoosterName == nameof(troopAttackBooster);
    public bool IsTroopAttackDebuffBooster => BoosterName == nameof(troopAttackDebuffBooster);
    public bool IsTroopDefenseBooster => BoosterName == nameof(troopDefenseBooster);
    public bool IsTroopDefenseDebuffBooster => BoosterName == nameof(troopDefenseDebuffBooster);
    public bool IsTroopHealthBooster => BoosterName == nameof(troopHealthBooster);
    public bool IsTroopHealthDebuffBooster => BoosterName == nameof(troopHealthDebuffBooster);
}
