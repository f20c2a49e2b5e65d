/*
 * Adds the type of teleport to the shared item record.
 */
namespace tovo;

public sealed class BaseItemTeleport : BaseItem
{
    public ItemTeleport.Type TeleportType { get; set; }
}
