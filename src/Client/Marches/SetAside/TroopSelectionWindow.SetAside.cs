/*
 * Compares the chosen troops with the march size, as long to allow negatives.
 */
namespace tovo.Marches;

// What nothing calls now.
public abstract partial class TroopSelectionWindow
{
    public bool MarchSizeInLimits() => GetTotalOverflow() <= 0;

    private long GetTotalOverflow() => (long)totalTroops - maxMarchSize;
}
