/*
 * Adds the resource type, held as a byte, to the shared record.
 */
namespace tovo;

public sealed class BaseItemResource : BaseItem
{
    public byte Type { get; set; }
}
