/*
 * Adds a castle skin's type, bonus fields and two independent flags, both false until set, to the
 * shared record.
 */
namespace tovo;

public sealed class BaseItemCastleSkin : BaseItem
{
    public string SkinType { get; set; } = "";
    public uint BonusValue { get; set; }
    public int BonusType { get; set; }
    public int CounterBonusType { get; set; }
    public bool IsDefaultSkin { get; set; }
    public bool IsPermanent { get; set; }
}
