/*
 * Holds the outlines of the chart's signs as Skia paths, parsed once from SVG path text when the
 * class is first used, and a colour matrix for the sketched look. Y runs downwards, so a sign that
 * stands on the origin has negative heights. Closed outlines can be filled, while the open ones
 * are lines that need a stroke. The paths are mutable and shared, so place them through the canvas
 * and do not transform them.
 */
using SkiaSharp;

namespace tovo.Map;

/// <summary>The overview's small signs, a unit high and standing on the origin.</summary>
internal static class Glyphs
{
    public static readonly SKPath Crown = Parse(
        "M-.36 -.3C-.56 -.36 -.56 -.62 -.38 -.68C-.4 -.9 -.12 -1.04 .04 -.92C.22 -1.02 .44 -.86 .4 -.68C.56 -.58 .52 -.34 .34 -.3C.24 -.16 .06 -.18 0 -.26C-.1 -.16 -.28 -.18 -.36 -.3Z"
    );
    public static readonly SKPath CrownLight = Parse(
        "M-.36 -.46C-.44 -.62 -.32 -.66 -.28 -.7C-.28 -.88 -.06 -.92 .04 -.82C-.06 -.8 -.12 -.7 -.12 -.62C-.24 -.64 -.34 -.56 -.36 -.46Z"
    );
    /// <summary>
    /// CrownLight with the sign of each x turned; change the two together.
    /// </summary>
    public static readonly SKPath CrownLightMirrored = Parse(
        "M.36 -.46C.44 -.62 .32 -.66 .28 -.7C.28 -.88 .06 -.92 -.04 -.82C.06 -.8 .12 -.7 .12 -.62C.24 -.64 .34 -.56 .36 -.46Z"
    );
    public static readonly SKPath Trunk = Parse("M0 0V-.3");
    public static readonly SKPath Pine = Parse(
        "M0 -1.16L.17 -.8L.09 -.82L.26 -.48L.16 -.5L.34 -.1Q0 0 -.34 -.1L-.16 -.5L-.26 -.48L-.09 -.82L-.17 -.8Z"
    );
    /// <summary>
    /// Follows the right edge of Pine point for point, then returns to the tip, so a change to that
    /// edge belongs in both.
    /// </summary>
    public static readonly SKPath PineShade = Parse(
        "M0 -1.16L.17 -.8L.09 -.82L.26 -.48L.16 -.5L.34 -.1Q.2 -.05 .08 -.04Q.1 -.6 0 -1.16Z"
    );
    public static readonly SKPath Hill = Parse("M-.6 0C-.4 -.34 -.16 -.46 .04 -.44C.3 -.42 .5 -.2 .62 0Z");
    /// <summary>
    /// The outline of Hill left open at the foot, with three strokes on its right slope.
    /// </summary>
    public static readonly SKPath HillLine = Parse(
        "M-.6 0C-.4 -.34 -.16 -.46 .04 -.44C.3 -.42 .5 -.2 .62 0M.2 -.3L.26 -.2M.32 -.25L.39 -.13M.07 -.33L.11 -.24"
    );
    public static readonly SKPath Tuft = Parse("M-.2 0L-.26 -.2M0 0V-.28M.2 0L.26 -.2");
    public static readonly SKPath Wave = Parse("M-.44 0Q-.33 -.13 -.22 0Q-.11 .1 0 0Q.11 -.13 .22 0Q.33 .1 .44 0");
    /// <summary>
    /// Dashes a hundredth long without any area: they show when stroked, as dots.
    /// </summary>
    public static readonly SKPath Flowers = Parse("M-.3 -.06h.01M-.08 -.2h.01M.12 -.04h.01M.3 -.17h.01M-.24 -.3h.01");
    public static readonly SKPath Rocks = Parse(
        "M-.4 0L-.34 -.24L-.14 -.34L.02 -.2L.06 0ZM.02 -.02L.1 -.17L.28 -.2L.4 0Z"
    );
    public static readonly SKPath Ruin = Parse(
        "M-.5 0V-.62L-.42 -.56L-.34 -.66V0ZM-.12 0V-.4L-.02 -.5L.06 -.42V0ZM.28 0V-.74L.36 -.68L.44 -.78V0Z"
    );
    public static readonly SKPath MillTower = Parse("M-.2 0L-.13 -.62H.13L.2 0Z");
    public static readonly SKPath MillCap = Parse("M-.18 -.6Q0 -.9 .18 -.6Z");
    /// <summary>
    /// The sails cross at 0 -.66, just above the top of MillTower and within MillCap.
    /// </summary>
    public static readonly SKPath MillSails = Parse(
        "M0 -.66L-.36 -1M0 -.66L.36 -.32M0 -.66L.34 -1.02M0 -.66L-.34 -.3M-.36 -1L-.22 -1.02L-.04 -.72M.36 -.32L.22 -.3L.04 -.6M.34 -1.02L.36 -.88L.06 -.7M-.34 -.3L-.36 -.44L-.06 -.62"
    );
    /// <summary>
    /// Centred on the origin instead of standing on it. Furrows and Rows span the same 1.1 by 0.6
    /// box.
    /// </summary>
    public static readonly SKPath Field = Parse("M-.55 .3V-.3H.55V.3Z");
    public static readonly SKPath Furrows = Parse("M-.55 -.15H.55M-.55 0H.55M-.55 .15H.55");
    public static readonly SKPath Rows = Parse("M-.37 -.3V.3M-.18 -.3V.3M0 -.3V.3M.18 -.3V.3M.37 -.3V.3");

    /// <summary>Turns colours into the sketch's browns.</summary>
    public static readonly float[] Sepia =
    [
        0.2f,
        0.46f,
        0.1f,
        0,
        0.17f,
        0.2f,
        0.46f,
        0.1f,
        0,
        0.06f,
        0.17f,
        0.4f,
        0.09f,
        0,
        -0.06f,
        0,
        0,
        0,
        1,
        0,
    ];

    /// <summary>
    /// SkiaSharp answers malformed text with null instead of throwing, so a typing error shows up
    /// where the sign is drawn.
    /// </summary>
    private static SKPath Parse(string path) => SKPath.ParseSvgPathData(path);
}
