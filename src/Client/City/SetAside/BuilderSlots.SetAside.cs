/*
 * Tells permanent builder slots, stored with a null date, from expiring ones.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class BuilderSlots
{
    public DateTime ExpireDate(int slot) => Builders[slot] ?? default;

    public bool IsPermanentSlot(int slot) => Builders.TryGetValue(slot, out var until) && until == null;
}
