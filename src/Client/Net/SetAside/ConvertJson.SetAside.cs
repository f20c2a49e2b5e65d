namespace tovo.Net;

// What nothing calls now.
public static partial class ConvertJson
{
    public static short ToInt16(object? value) => Convert.ToInt16(ToDouble(value));

    public static bool HasEmptyValue(object? value, bool checkIfValueIsNull) =>
        value is not JsonNode || ToString(value).Length == 0;

    public static ushort ToUInt16(object? value) => Convert.ToUInt16(ToDouble(value));
}
