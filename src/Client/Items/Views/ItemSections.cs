/*
 * Builds a tab bar and a stack of item lists for the owned or the store side. Each button's change
 * event shows or hides its own list, so selecting a button is all it takes to switch. Select and
 * Refresh work on the lists that Build has added.
 */
using static tovo.Items.ItemsHandler;

namespace tovo.Items;

/// <summary>One side of the items window: five sections, each behind its own button.</summary>
public abstract class ItemSections(UIItemsTabContent.ItemClass side) : View
{
    /// <summary>
    /// The order matters: Select uses the category's numeric value as an index into both the
    /// buttons and the lists, so each entry must stand at its category's value.
    /// </summary>
    private static readonly (ItemCategory Category, string Name, string Term, string Icon)[] Sections =
    [
        (ItemCategory.Special, "1. Special", "ItemsTabSpecial", "icon_star"),
        (ItemCategory.Resource, "2. Resources", "Resources", "food_l"),
        (ItemCategory.Speedup, "3. Speed Ups", "ItemsTabSpeedUps", "speedup_l"),
        (ItemCategory.War, "4. War", "ItemsTabWar", "icon_sword"),
        (ItemCategory.Tresure, "5. Treasures", "ItemsTabTreasures", "chest_closed"),
    ];

    private readonly ToggleGroup _buttons = new();
    private readonly List<UIItemsTabContent> _lists = [];

    /// <summary>Switches to the section of a category from Special to Tresure, and returns it.</summary>
    public UIItemsTabContent Select(ItemCategory category)
    {
        _buttons.SelectedIndex = (int)category;
        return _lists[(int)category];
    }

    /// <summary>
    /// Hidden sections are called too, but RefreshView starts nothing while its node is inactive.
    /// </summary>
    public void Refresh() => _lists.ForEach(list => list.RefreshView());

    protected override Node Build()
    {
        foreach (var (category, name, term, icon) in Sections)
        {
            var list = new Node(name).Hidden().Add(new UIItemsTabContent(side, category));
            var button = Theme.Tab(term, icon, _buttons);
            button.Changed.Add(list.SetActive);
            if (side == UIItemsTabContent.ItemClass.MyItems)
                button.Node.Add(new UIItemsSubTabButton(category));
            _lists.Add(list);
        }
        // Comes after the loop because Select needs the buttons and lists to exist.
        Select(ItemCategory.Special);
        return Ui.Column(Theme.Gap, Theme.TabBar([.. _buttons.Toggles]), Ui.Stack([.. _lists]).Grow());
    }
}
