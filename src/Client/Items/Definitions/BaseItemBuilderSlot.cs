/*
 * Adds the slot number and a permanence flag to the shared record.
 */
namespace tovo;

public sealed class BaseItemBuilderSlot : BaseItem
{
    public bool IsPermanent { get; set; }
    public int Slot { get; set; }
}
