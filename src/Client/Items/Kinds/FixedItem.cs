namespace tovo.Items;

/// <summary>A kind whose items all have the same icon and texts.</summary>
public abstract class FixedItem(
    string icon,
    string titleTerm,
    string descriptionTerm,
    uint quantity = 1,
    ItemsHandler.ItemCategory category = ItemsHandler.ItemCategory.Other
) : Item(quantity, category)
{
    public override bool CanUseMultiple => false;
    protected override Fillings Filling => Fillings.UsedElsewhere;

    public override string GetIconSpriteName() => icon;

    public override string GetTitle() => Localization.Get(titleTerm);

    public override string GetDescription() => Localization.Get(descriptionTerm);
}
