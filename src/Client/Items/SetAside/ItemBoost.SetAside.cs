/*
 * Each property compares BoostName with the name of a CustomBoosters member through nameof, so
 * renaming a member also changes the text that BoostName has to equal.
 */
namespace tovo.Items;

// What nothing calls now.
public sealed partial class ItemBoost
{
    public bool IsTroopHealthBooster => BoostName == nameof(Booster.CustomBoosters.troopHealthBooster);
    public bool IsTroopAttackDebuffBooster => BoostName == nameof(Booster.CustomBoosters.troopAttackDebuffBooster);
    public bool IsTroopDefenseDebuffBooster => BoostName == nameof(Booster.CustomBoosters.troopDefenseDebuffBooster);
    public bool IsTroopHealthDebuffBooster => BoostName == nameof(Booster.CustomBoosters.troopHealthDebuffBooster);
}
