namespace tovo.Heroes;

public sealed class EquipmentLevel(JsonNode json) : UpgradeLevel(json)
{
    public int QuanityRequired => QuantityRequired;
}
