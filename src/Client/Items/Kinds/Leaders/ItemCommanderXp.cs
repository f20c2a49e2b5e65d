namespace tovo.Items;

/// <summary>Spent on a chosen commander, so a list can only sell it.</summary>
public sealed class ItemCommanderXp(JsonNode json) : ExperienceItem(json)
{
    public override bool HasUse => Game.Instance.CommandersHandler.CanAnyRise;

    public override Action OpenWhereSpent => () => UIWindowCommandersFullscreen.OpenFor(this);
    protected override Fillings Filling => new(OwnedRow.Slot, BuyRow.Buy, BuyAndUseRow.SameAsBuy);
    protected override bool IsUsable => false;
}
