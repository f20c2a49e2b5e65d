/*
 * Supplies RequirementItem with the names and text keys for books of war.
 */
namespace tovo.Items;

public sealed class ItemBookOfWar(JsonNode json)
    : RequirementItem(json, "war_scrolls", "BookOfWar", "WarScrollsToolTip", "WarScrollsInformation");
