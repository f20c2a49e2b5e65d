/*
 * Adds the id of a talent's icon to the shared record.
 */
namespace tovo;

public sealed class BaseItemCommanderTalentPart : BaseItem
{
    public uint TalentIconID { get; set; }
}
