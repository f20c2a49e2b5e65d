/*
 * Reads two rally capacities out of the current research benefits, each under its own research
 * type.
 */
using static tovo.City.ResearchTypes.Type;

namespace tovo;

// What nothing calls now.
public sealed partial class ResearchRequirements
{
    public int GetAttackRallyCapacity() => CurrentBenefits(Combat_AttackRallyCapacity);

    public int GetWonderRallyCapacity() => CurrentBenefits(Combat_WonderRallyCapacity);
}
