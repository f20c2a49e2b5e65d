/*
 * Builds its typed data from json, giving the type text an upper-case first letter before ToEnum
 * matches it against TokenType.
 */
namespace tovo.Items;

/// <summary>The currency of an event's shop.</summary>
public sealed class ItemToken(JsonNode json)
    : Item<BaseItemToken>(
        new()
        {
            ItemCategory = ItemsHandler.ItemCategory.Token,
            TokenType = json.Text("type").FirstCharToUpper().ToEnum(TokenType.None),
        }
    )
{
    public string TokenName => itemDataSpecific.TokenName;
    public TokenType TokenType => itemDataSpecific.TokenType;
}
