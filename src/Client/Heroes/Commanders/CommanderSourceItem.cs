/*
 * Describes part items as the way to a commander, taking picture, title and owned amount from the
 * player's items.
 */
namespace tovo;

/// <summary>The commander is recruited with part items.</summary>
public sealed class CommanderSourceItem(int itemID, int neededAmount) : CommanderSource
{
    public int itemID { get; } = itemID;
    public int neededAmount { get; } = neededAmount;

    /// <summary>
    /// Looked up on each use, so the count stays current; without the item there is no picture and
    /// the count is empty.
    /// </summary>
    private Item? Part => Game.Instance.Items.GetItem(itemID);

    public override string? GetSourceImage() => Part?.GetIconSpriteName();

    public override string GetSourceText() =>
        Localization.Get("CommanderSourceTextItem", ("AMOUNT", neededAmount), ("ITEM_NAME", Part?.GetTitle()));

    public override string GetSourceCountText() => Part is { } part ? $"{part.Amount}/{neededAmount}" : "";
}
