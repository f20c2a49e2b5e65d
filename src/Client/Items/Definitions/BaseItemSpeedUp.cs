/*
 * Adds the type of speed-up to the shared item record.
 */
namespace tovo;

public sealed class BaseItemSpeedUp : BaseItem
{
    public ItemSpeedUp.Type SpeedUpType { get; set; }
}
