/*
 * Turns a chest's contents into lines of icon, title and count: Fill makes one view for each entry
 * of the dictionary, and Set writes into the widgets that Build created.
 */
namespace tovo.Items;

/// <summary>One line of a chest's contents.</summary>
public sealed class IconValueAmount : View
{
    private Image _icon = null!;
    private Label _value = null!;
    private Label _amount = null!;

    /// <summary>Makes a container's lines show these contents.</summary>
    public static void Fill(Node container, IReadOnlyDictionary<Item, int> contents)
    {
        // The old lines go first, so filling a container again replaces them instead of appending;
        // empty contents leave it empty.
        container.DestroyChildren();
        foreach (var (item, count) in contents)
            Node.With<IconValueAmount>().In(container).Set(item.GetIconSpriteName(), item.GetTitle(), count);
    }

    public void Set(string spriteName, string value, int amount) =>
        (_icon.SpriteName, _value.Text, _amount.Text) = (spriteName, value, Utils.FormatCount(amount));

    protected override Node Build() =>
        Ui.Row(
            16,
            _icon = Theme.Icon(size: 56),
            _value = Theme.Body().FontSize(30).Grow().Named("Label"),
            _amount = Theme.Strong().Named("Amount")
        );
}
