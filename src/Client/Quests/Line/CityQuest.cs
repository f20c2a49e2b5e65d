namespace tovo.Quests;

/// <summary>One step of the city's quest line.</summary>
public sealed partial class CityQuest : BaseQuest
{
    public enum Category
    {
        None,
        Completed,
        Train,
        Build,
        Research,
        Miscellaneous,
    }

    /// <summary>Sorts completed quests before every open one.</summary>
    public const int HACK_DECREASE_ORDER_IN_JSON = 100000;

    private readonly CityQuestTranslation _cityQuestTranslation;

    /// <summary>A quest of one of the server's lists.</summary>
    public CityQuest(JsonNode? node, Category category, int order)
        : base(node)
    {
        ID = node.Int("id");
        QuestCategory = category;
        JSONCategory = ReadCategory(node);
        OrderInJSON = node.Int("order", order);
        SetOrder();
        Requirements = new(node.GetValue("requirement"));
        Skippable = node.Bool("isSkippable");
        _cityQuestTranslation = CityQuestTranslation.For(this);
    }

    /// <summary>The quest that a completion push names.</summary>
    public CityQuest(JsonNode? node)
        : this(node, ReadCategory(node), 0) => ClientOrder = OrderInJSON = 0;

    /// <summary>The list it arrived in; None for the recommended quest.</summary>
    public Category QuestCategory { get; }

    /// <summary>The kind of action, which a completed quest keeps.</summary>
    public Category JSONCategory { get; }
    public QuestRequirements Requirements { get; }
    public bool Skippable { get; }
    public override bool IsCompleted => QuestCategory == Category.Completed;

    public override void SetOrder() => ClientOrder = OrderInJSON - (IsCompleted ? HACK_DECREASE_ORDER_IN_JSON : 0);

    public string GetShortDescription() => _cityQuestTranslation.GetShortDescription().WrapRightToLeft(50);

    public string GetLongDescription() => _cityQuestTranslation.GetLongDescription().WrapRightToLeft(50);

    /// <summary>There is no guide for one range of miscellaneous quests.</summary>
    public bool ShowGuideMeButton() => !(QuestCategory == Category.Miscellaneous && ID is >= 1055 and <= 1117);

    private static Category ReadCategory(JsonNode? node)
    {
        var name = Utils.UppercaseFirst(node.Text("category"));
        return Enum.IsDefined(typeof(Category), name) ? Enum.Parse<Category>(name) : Category.None;
    }
}
