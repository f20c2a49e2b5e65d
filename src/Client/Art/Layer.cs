namespace tovo.City.Art;

internal enum Layer
{
    /// <summary>What lies flat: yards, fields and shadows.</summary>
    Ground,
    Body,
    Whole,
}
