namespace tovo.City;

// What nothing calls now.
public sealed partial class BuildingCapacities
{
    public int GetBaracksSlots() => Get(Id.BARACKS_SLOTS);
}
