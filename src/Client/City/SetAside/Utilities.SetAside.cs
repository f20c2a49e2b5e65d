namespace tovo.City;

// What nothing calls now.
public static partial class Utilities
{
    public static string CleanStringForInt(string? input) => Clean(input, WholeNumber());

    public static string CleanStringForFloat(string? input) => Clean(input, DecimalNumber());
}
