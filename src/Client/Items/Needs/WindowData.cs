namespace tovo.UI;

/// <summary>What an item list window is showing, and for which item or category.</summary>
public sealed class WindowData
{
    public List<Item> DisplayItems { get; set; } = [];
    public Item? CurrentItem { get; set; }
    public string CurrentTag { get; set; } = "";
}
