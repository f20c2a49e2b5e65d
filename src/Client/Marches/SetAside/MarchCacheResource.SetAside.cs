/*
 * Recognises a march without troop power that returns from an attack, monster hunt or
 * reinforcement.
 */
namespace tovo.Marches;

// What nothing calls now.
public sealed partial class MarchCacheResource
{
    public bool GotFreeMarchSpeedup() =>
        TroopPower == 0
        && MarchType
            is March.Type.ReturningAttack
                or March.Type.ReturningAttackMonster
                or March.Type.ReturningReinforce;
}
