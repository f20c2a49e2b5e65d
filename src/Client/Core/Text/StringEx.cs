using System.Globalization;

namespace tovo.Core;

public static class StringEx
{
    /// <summary>From RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static Color ToColor(this string color)
    {
        var hex = color.StartsWith('#') ? color[1..] : color;
        var rgba = uint.Parse(hex.Length == 6 ? hex + "FF" : hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return Color.Hex(rgba >> 8, (byte)rgba / 255f);
    }
}
