/*
 * Names colours as six hex digits without a leading #, a form that StringEx.ToColor reads as
 * opaque. SUCCESS_GREEN and MINT_GREEN hold the same value separately, so changing one leaves the
 * other.
 */
namespace Zund;

/// <summary>The colours used inside texts, as RRGGBB.</summary>
public static class UI
{
    public const string ERROR_RED = "FF2F2F";
    public const string DEFAULT_TEXT_COLOR = "FFFFFF";
    public const string SUCCESS_GREEN = "76FF00";
    public const string WARNING_YELLOW = "F6CB51";
    public const string WARM_YELLOW = "FAFBAA";
    public const string DRAW_ORANGE = "FFA500";
    public const string MINT_GREEN = "76FF00";
    public const string BLUE = "00ffe4";
    public const string BRAWN = "FFFFFF";
}
