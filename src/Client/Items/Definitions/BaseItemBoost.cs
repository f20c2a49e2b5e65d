/*
 * Adds a boost's name and bonus value to the shared record.
 */
namespace tovo;

public sealed class BaseItemBoost : BaseItem
{
    public string BoostName { get; set; } = "";
    public uint BonusValue { get; set; }
}
