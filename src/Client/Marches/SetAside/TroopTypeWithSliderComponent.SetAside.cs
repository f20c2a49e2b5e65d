/*
 * Exposes the attached troop's type and tier, and the slider's maximum as uint.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class TroopTypeWithSliderComponent
{
    public uint TroopType => AttachedTroop.Type;
    public uint TroopTier => AttachedTroop.Tier;
    public uint MaxTroopsAvailable => (uint)troopSlider.Max;
}
