/*
 * Represents a speed-up, either for timers in general or for one kind of work. The constructor
 * reads the kind from the definition, and the icon, title and description all follow from it,
 * while the duration comes from Quantity.
 */
namespace tovo.Items;

/// <summary>Takes <see cref="Item.Quantity"/> seconds off a queue's timer.</summary>
public sealed class ItemSpeedUp : Item<BaseItemSpeedUp>
{
    /// <summary>
    /// The member names go into text keys such as "TrainSpeedUpTitle", so renaming one means
    /// renaming its texts.
    /// </summary>
    public enum Type
    {
        Normal,
        Train,
        Research,
        Upgrade,
        HealTroops,
    }

    /// <summary>
    /// A missing or unknown type falls back to Normal with index 0. GetInitItem adds 70, so the
    /// kinds run from 70 for Normal to 74 for HealTroops.
    /// </summary>
    public ItemSpeedUp(JsonNode json)
        : base(new() { ItemCategory = ItemsHandler.ItemCategory.Speedup, Quantity = json.UInt("seconds") })
    {
        (itemDataSpecific.SpeedUpType, OrderIndex) = json.Text("type") switch
        {
            "upgrade" => (Type.Upgrade, 1),
            "research" => (Type.Research, 2),
            "train" => (Type.Train, 3),
            "healTroops" => (Type.HealTroops, 4),
            _ => (Type.Normal, 0),
        };
    }

    public Type SpeedUpType => itemDataSpecific.SpeedUpType;
    public override bool CanUseMultiple => false;
    protected override Fillings Filling => Fillings.UsedOnTimers;

    public override string GetIconSpriteName() =>
        SpeedUpType switch
        {
            Type.Train => "speedup_train",
            Type.Research => "speedup_research",
            Type.Upgrade => "speedup_construction",
            Type.HealTroops => "speedup_heal",
            _ => "speedup_l",
        };

    /// <summary>
    /// A normal speed-up has one text with the time in it, while the others combine the time with
    /// the name of their kind in a shared pattern.
    /// </summary>
    public override string GetTitle() =>
        (
            SpeedUpType == Type.Normal
                ? WithTime("SpeedUpTitleMin")
                : Localization.Get(
                    "SpeedUpOfKind",
                    ("TIME", Utils.FormatTimeFriendly(Quantity)),
                    ("KIND", Localization.Get($"{SpeedUpType}SpeedUpTitle"))
                )
        ).WrapRightToLeft(40);

    public override string GetDescription() =>
        WithTime(SpeedUpType == Type.Normal ? "SpeedUpDescriptionMin" : $"{SpeedUpType}SpeedUpDescription")
            .WrapRightToLeft(40);

    public override string GetStoreTypeDisplay() => Utils.FormatTimeFriendly(Quantity);

    protected override void Decorate(IItemCell cell) => cell.SetSpecialLabel(GetStoreTypeDisplay());
}
