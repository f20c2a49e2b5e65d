/*
 * Supplies RequirementItem with the names and text keys for golden scrolls.
 */
namespace tovo.Items;

public sealed class ItemGoldenScroll(JsonNode json)
    : RequirementItem(json, "golden_scrolls", "GoldenScroll", "GoldenScrollToolTip", "GoldenScrollInformation");
