namespace tovo.Items;

/// <summary>A kind that only the commander screens spend, and that lists sell.</summary>
public abstract class CommanderItem<TRecord> : Item<TRecord>
    where TRecord : BaseItem, new()
{
    protected CommanderItem(JsonNode json, ItemsHandler.ItemCategory category)
        : base(new() { ItemCategory = category, Quantity = json.UInt("amount") }) { }

    public override bool CanUseMultiple => false;
    public override Action OpenWhereSpent => () => UIWindowCommandersFullscreen.OpenFor(this);
    protected override Fillings Filling => Fillings.UsedElsewhere with { Owned = OwnedRow.NoUse };
}
