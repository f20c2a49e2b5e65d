/*
 * Builds the page with its two side buttons, the gold display and the two item lists stacked in
 * one place. The toggles share a group, and each one's change handler shows or hides its own list.
 */
namespace tovo.Items;

public sealed partial class UIItems
{
    protected override Node Build()
    {
        var sides = new ToggleGroup();
        // Both lists start hidden and must exist before the toggles, whose handlers are bound to
        // them on creation.
        myItems = Node.With<MyItems>("My Items - Tab Content").Hidden();
        storeItems = Node.With<StoreItems>("Store - Tab Content").Hidden();
        myItemsToggle = SideButton("MyItems", "icon_bag", sides, myItems);
        storeToggle = SideButton("ItemStore", "gold_l", sides, storeItems);
        myItemsToggle.Node.Add<UIItemsCategoryTabButton>();
        // Makes the owned items the starting side, once both toggles have joined the group.
        myItemsToggle.IsOn = true;
        return Theme.Page(
            Theme.Header(Theme.Title("Items"), UIWindow.GoBack, BackButtonAction),
            Ui.Row(
                Theme.SmallGap,
                myItemsToggle,
                storeToggle,
                Theme.Pill(Theme.IconAmount("icon_coin", out _gold)).MinWidth(240).Height(72)
            ),
            Ui.Stack(myItems, storeItems).Grow()
        );
    }

    /// <summary>
    /// Face runs twice, because the off and on states need separate nodes; they share icon and text
    /// and differ only in the frame.
    /// </summary>
    private static Toggle SideButton(string term, string icon, ToggleGroup group, Node content)
    {
        return Ui.Toggle(Face("button_plain"), Face("button_blue"), content.SetActive, group)
            .Height(Theme.ButtonHeight)
            .Grow()
            .Named(term);

        Node Face(string frame) =>
            Ui.Row(10, Theme.Icon(icon, 56), Theme.ButtonText(term))
                .AlignChildren(Align.Center)
                .Pad(20, 8, 20, 20)
                .Background(frame);
    }
}
