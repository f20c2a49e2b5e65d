/*
 * Adds a token's name, type and special event to the shared record.
 */
namespace tovo;

public sealed class BaseItemToken : BaseItem
{
    public string TokenName { get; set; } = "";
    public TokenType TokenType { get; set; }
    public SpecialEventType SpecialEventType { get; set; }
}
