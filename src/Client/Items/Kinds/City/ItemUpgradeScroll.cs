/*
 * Supplies RequirementItem with the names and text keys for upgrade scrolls.
 */
namespace tovo.Items;

public sealed class ItemUpgradeScroll(JsonNode json)
    : RequirementItem(json, "upgrade_scrolls", "UpgradeScroll", "UpgradeScrollsToolTip", "UpgradeScrollInformation");
