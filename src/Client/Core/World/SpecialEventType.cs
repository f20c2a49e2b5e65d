namespace tovo.Events;

/// <summary>A season. Terms and sprite names are built from these names letter for letter.</summary>
public enum SpecialEventType
{
    None = 0,
    Halloween = 1,
    Christmas = 2,
    ThanksGiving = 3,
    Chinese = 4,
    easter = 6,
    winter = 11,
}
