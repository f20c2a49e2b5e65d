/*
 * Runs a two-level shop in one strip. Init fills it with the categories; OnClickCategory replaces
 * them with that category's items and shows the back button, which leads to Init again. Both go
 * through ShowRows, the one place that changes the strip. Each entry is a node with its own
 * script, which is told its category or kind as the node is made.
 */
using static tovo.City.ShopWindowScript.Category;
using static tovo.City.ShopWindowScript.SubCategory;

namespace tovo.City;

/// <summary>The offline editor's shop: a strip of categories, each of which opens a strip of things to place.</summary>
public sealed class ShopWindowScript : WindowScript
{
    /// <summary>
    /// The order on screen, which is not the enum's order. A category left out here gets no entry.
    /// </summary>
    private static readonly Category[] Categories = [ARMY, DECORATIONS, DEFENCE, OTHER, RESOURCES, TREASURE];

    private ScrollView ScrollView = null!;
    private Node ItemsList = null!;
    private Button BackButton = null!;

    public enum Category
    {
        ARMY,
        DEFENCE,
        RESOURCES,
        OTHER,
        TREASURE,
        DECORATIONS,
    }

    /// <summary>
    /// Keys of EditorItems.All. A new kind needs an item there and a place in SubCategoriesOf
    /// before the shop can offer it.
    /// </summary>
    public enum SubCategory
    {
        BARRACK,
        BOAT,
        BUILDER_HUT,
        CAMP,
        CANNON,
        ELIXIR_COLLECTOR,
        ELIXIR_STORAGE,
        GEMS,
        GOLD_MINE,
        GOLD_STORAGE,
        TOWER,
        TOWN_CENTER,
        TREE1,
        TREE2,
        TREE3,
        WINDMILL,
        WALL,
    }

    /// <summary>
    /// Serves both the opening of the window and the way back, so the top level always looks the
    /// same.
    /// </summary>
    public void Init() => ShowRows(Categories.Select(CategoryItem), canGoBack: false);

    public void OnClickCategory(Category category) =>
        ShowRows(SubCategoriesOf(category).Select(SubCategoryItem), canGoBack: true);

    public void OnClickBackButton() => Init();

    protected override void OnCreated() => Init();

    /// <summary>
    /// Also assigns the strip, the scroll view and the back button, which ShowRows needs, so it
    /// must run before OnCreated.
    /// </summary>
    protected override Node Build() =>
        Theme.Dialog(
            "ItemStore",
            Close,
            ScrollView = Ui.ScrollSideways(ItemsList = Ui.Row(16).EqualHeights().AlignChildren(Align.Center))
                .Height(300),
            BackButton = Theme.BackButton(OnClickBackButton).Align(Align.Center)
        );

    /// <summary>
    /// Fixes both which items a category offers and their order: DEFENCE gives the cannon, then the
    /// tower. An unlisted category gives an empty strip.
    /// </summary>
    private static SubCategory[] SubCategoriesOf(Category category) =>
        category switch
        {
            ARMY => [BARRACK, CAMP, BOAT],
            DEFENCE => [CANNON, TOWER],
            RESOURCES => [ELIXIR_COLLECTOR, ELIXIR_STORAGE, GOLD_MINE, GOLD_STORAGE, WINDMILL],
            OTHER => [TOWN_CENTER, BUILDER_HUT, WALL],
            TREASURE => [GEMS],
            DECORATIONS => [TREE1, TREE2, TREE3],
            _ => [],
        };

    private static Node CategoryItem(Category category) =>
        Node.With<CategoryItemScript>().Do(row => row.SetCategory(category)).Node;

    private static Node SubCategoryItem(SubCategory subCategory) =>
        Node.With<SubCategoryItemScript>().Do(row => row.SetSubCategory(subCategory)).Node;

    private void ShowRows(IEnumerable<Node> rows, bool canGoBack)
    {
        BackButton.SetActive(canGoBack);
        // The rows are a lazy query, so the new nodes come into being only in the next line, after
        // the old ones have been destroyed.
        ItemsList.DestroyChildren();
        ItemsList.With(rows);
        // The strip may have been scrolled far along, which would hide the first entries of a
        // shorter one.
        ScrollView.ScrollToStart();
    }
}
