/*
 * Represents event shop currency as an item whose kind and event are read from JSON. The
 * constructor capitalises the "type" text before parsing, so "rare" matches TokenType.Rare, and
 * passes None as the fallback for both enums. Icon, title and description are then looked up in
 * SpecialEventHandler by that pair.
 */
namespace tovo.Items;

/// <summary>The currency of an event's shop.</summary>
public sealed class ItemToken(JsonNode json)
    : Item<BaseItemToken>(
        new()
        {
            ItemCategory = ItemsHandler.ItemCategory.Token,
            TokenType = json.Text("type").FirstCharToUpper().ToEnum(TokenType.None),
            SpecialEventType = json.Text("event").ToEnum(SpecialEventType.None),
        }
    )
{
    public string TokenName => itemDataSpecific.TokenName;
    public TokenType TokenType => itemDataSpecific.TokenType;
    public SpecialEventType SpecialEventType => itemDataSpecific.SpecialEventType;

    public override string GetIconSpriteName() => SpecialEventHandler.GetTokenSpriteName(TokenType, SpecialEventType);

    public override string GetTitle() => SpecialEventHandler.GetTokenTitle(TokenType, SpecialEventType);

    public override string GetDescription() => SpecialEventHandler.GetTokenDescription(TokenType, SpecialEventType);
}
