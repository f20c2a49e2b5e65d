/*
 * Represents a builder slot that is either permanent or lasts for a number of seconds. It has a
 * use only while the player has no second builder.
 */
namespace tovo.Items;

/// <summary>
/// A definition without "seconds" is permanent; one that has the field is timed by its value.
/// </summary>
public sealed class ItemBuilderSlot(JsonNode? json = null)
    : Item<BaseItemBuilderSlot>(
        new()
        {
            OrderIndex = 1,
            ItemCategory = ItemsHandler.ItemCategory.Other,
            Quantity = json.UInt("seconds"),
            IsPermanent = !json.Has("seconds"),
            Slot = json.Int("slot"),
        }
    )
{
    public bool IsPermanent => itemDataSpecific.IsPermanent;
    public int Slot => itemDataSpecific.Slot;
    public override bool CanUseMultiple => false;
    public override bool LeavesItsList => true;
    public override Action OpenWhereSpent => OpenScreen<UIWindowBuildersHut>;
    public override bool HasUse => !Game.Instance.HasSecondBuilder;
    protected override Fillings Filling => Fillings.UsedFromLists;

    // The slot number is part of the sprite name, so slot 2 needs a sprite called "builderSlot2".
    public override string GetIconSpriteName() => $"builderSlot{Slot}";

    public override string GetTitle() => WithTime("SecondBuilderItemTitle2").WrapRightToLeft(40);

    public override string GetDescription() => WithTime("SecondBuilderItemDescription2").WrapRightToLeft(40);

    public override string GetStoreTypeDisplay() => Utils.FormatTimeFriendly(Quantity);

    // Compares the type alone, so slots of different numbers or durations also count as wasting
    // each other.
    public override bool WouldWaste(Item other) => other is ItemBuilderSlot;
}
