/*
 * Holds one placed item of a stored layout; the field names are also the JSON keys, so renaming
 * one loses that value from saved files.
 */
namespace tovo.City;

public sealed class ItemData
{
    public int instanceId;
    public int itemId;
    public int posX;
    public int posZ;
}
