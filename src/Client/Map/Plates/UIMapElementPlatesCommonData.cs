/*
 * Decides the colours of names, power bars and side rings in one place, so that the plates agree
 * with each other. The methods are pure choices from their arguments, except TitleColor, which
 * compares with the current user and so needs one to be present.
 */
namespace tovo;

/// <summary>The colours and thresholds that all the map's plates share.</summary>
public static class UIMapElementPlatesCommonData
{
    public const float powerBarDamagedThreshold = 0.7f;
    public const float powerBarCriticalThreshold = 0.3f;

    public static readonly Color powerBarHealthyColor = Color.Green;
    public static readonly Color powerBarDamagedColor = new(1, 0.9216f, 0.0157f);
    public static readonly Color powerBarCriticalColor = Color.Red;

    public static readonly Color titleNeutralColor = Palette.Cream;
    public static readonly Color titleSelfColor = Color.Hex(0x8CCBFF);
    public static readonly Color titleAlliedColor = Palette.BrightGood;
    public static readonly Color titleEnemiesColor = Color.Hex(0xFFA08C);

    /// <summary>Of the ring under each fighter, which has to show on grass.</summary>
    public static readonly Color sideOwnColor = Color.Hex(0x3FA9FF);
    public static readonly Color sideAllyColor = Color.Hex(0x5CF05A);
    public static readonly Color sideFoeColor = Color.Hex(0xFF4234);

    /// <summary>
    /// An unknown owner, null included, counts as a foe.
    /// </summary>
    public static Color SideColor(March.MarchOwner? owner) =>
        owner switch
        {
            March.MarchOwner.User => sideOwnColor,
            March.MarchOwner.Alliance => sideAllyColor,
            _ => sideFoeColor,
        };

    /// <summary>
    /// The lowest limit must be tested first. Both limits belong to the worse colour: 0.3 is
    /// critical, 0.5 and 0.7 are damaged, 0.71 is healthy.
    /// </summary>
    public static Color PowerBarColor(float share) =>
        share switch
        {
            <= powerBarCriticalThreshold => powerBarCriticalColor,
            <= powerBarDamagedThreshold => powerBarDamagedColor,
            _ => powerBarHealthyColor,
        };

    /// <summary>The colour of a name, by whose the thing is.</summary>
    public static Color TitleColor(long userId, long allianceId)
    {
        var user = Game.Instance.User;
        // An id of 0 matches nobody; without that test, a player outside an alliance would see
        // others without one as allies. The user is compared before the alliance, so his own
        // things don't take the allied colour.
        return userId > 0 && userId == user.Id ? titleSelfColor
            : allianceId > 0 && allianceId == user.AllianceId ? titleAlliedColor
            : titleEnemiesColor;
    }
}
