/*
 * Adds the id of a talent to the shared item record.
 */
namespace tovo;

public sealed class BaseItemCommanderRankPoint : BaseItem
{
    public uint TalentID { get; set; }
}
