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

    /// <summary>In a right-to-left language; 0 for any.</summary>
    protected virtual (int Title, int Description) LineLengths => (0, 0);

    public override string GetIconSpriteName() => icon;

    public override string GetTitle() => Localization.Get(titleTerm).WrapRightToLeft(LineLengths.Title);

    public override string GetDescription() =>
        Localization.Get(descriptionTerm).WrapRightToLeft(LineLengths.Description);
}
