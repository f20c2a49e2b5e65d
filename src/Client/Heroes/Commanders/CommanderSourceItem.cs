namespace tovo;

/// <summary>The commander is recruited with part items.</summary>
public sealed class CommanderSourceItem(int itemID, int neededAmount) : CommanderSource
{
    public int itemID { get; } = itemID;
    public int neededAmount { get; } = neededAmount;

    private Item? Part => Game.Instance.Items.GetItem($"{itemID}");

    public override string? GetSourceImage() => Part?.IconSpriteName;

    public override string GetSourceText() =>
        Localization.Get("CommanderSourceTextItem").Replace("{AMOUNT}", $"{neededAmount}").Replace("{ITEM_NAME}", Part?.Title);

    public override string GetSourceCountText() => Part is { } part ? $"{part.Amount}/{neededAmount}" : "";
}
